import '../testing/nativeDevice';
import './testing/nativeCast';
import { Platform } from 'react-native';
import { nativeDevice } from '../testing/nativeDevice';
import { googleCast } from './googleCast';
import { cast } from './index';
import { nativeCast } from './testing/nativeCast';
import type { CastMediaStatus } from './types';

const FILM = { mediaInfo: { contentId: '7' }, startTime: 100 };

const settle = () => new Promise((resolve) => setTimeout(resolve));
let endings: (() => void)[] = [];

function heard<Value>(listen: (listener: (value: Value) => void) => () => void): Value[] {
  const values: Value[] = [];
  endings.push(listen((value) => values.push(value)));
  return values;
}

async function castFilm() {
  await nativeCast.connect();
  const session = cast.getCurrentSession()!;
  await session.client.loadMedia(FILM);
  return session;
}

const sentSinceFilm = () => nativeCast.commands().slice(1);

afterEach(async () => {
  for (const end of endings) end();
  endings = [];
  await nativeCast.reset();
});

test('the part of a live stream in which the user can seek moves on after the last status of the receiver', async () => {
  await nativeCast.connect();
  const { client } = cast.getCurrentSession()!;
  await client.loadMedia({ mediaInfo: { contentId: '7', streamType: 'LIVE' } });
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 600_000);
  const { startTime, endTime } = (await client.getMediaStatus())!.liveSeekableRange!;
  clock.mockRestore();
  expect([startTime, endTime].map(Math.round)).toEqual([600, 4200]);
});

describe('a suspension', () => {
  test.each(['state', 'session'] as const)('changes neither session nor state, %s event first', async (first) => {
    const { client } = await castFilm();
    const sessions = heard(cast.onSessionChanged);
    const states = heard(cast.onCastStateChanged);
    const positions = heard(client.onMediaProgressUpdated);

    await nativeCast.suspend(first);
    await nativeCast.playFor(600);
    await nativeCast.resume();
    await nativeCast.playFor(1);

    expect({ sessions, states, positions }).toEqual({ sessions: [], states: [], positions: [701] });
  });

  test('delays commands until the session resumes, and keeps the last known status meanwhile', async () => {
    const session = await castFilm();
    await nativeCast.suspend();
    const sent = Promise.all([
      session.client.seek({ position: 5 }),
      session.client.pause(),
      session.sendMessage('urn:x-cast:test', { request: 'HELLO' }),
    ]);
    expect((await session.client.getMediaStatus())?.mediaInfo?.contentId).toBe('7');

    await nativeCast.resume();
    await sent;
    expect(sentSinceFilm()).toEqual([['seek', { position: 5 }], ['pause'], ['sendMessage', { request: 'HELLO' }]]);
  });

  test('that begins right after another one still delays the commands of that one', async () => {
    const { client } = await castFilm();
    await nativeCast.suspend();
    const pausing = client.pause();
    const stopListening = client.onMediaStatusUpdated(() => {
      stopListening();
      void nativeCast.suspend('session');
    });
    await nativeCast.resume();
    expect(sentSinceFilm()).toEqual([]);

    await nativeCast.resume();
    await pausing;
    expect(sentSinceFilm()).toEqual([['pause']]);
  });

  test.each([
    ['the session ends', nativeCast.end],
    ['it fails to resume', nativeCast.failToResume],
    ['the viewer disconnects', () => cast.endCurrentSession(true)],
  ])('is over when %s, and the delayed commands reach no other session', async (_, end) => {
    const { client } = await castFilm();
    await nativeCast.suspend();
    const stopping = client.stop().catch(() => 'dropped');

    await end();
    expect(cast.getCurrentSession()).toBeNull();
    expect(cast.getCastState()).not.toBe('CONNECTED');

    await nativeCast.connect();
    expect(await stopping).toBe('dropped');
    expect(sentSinceFilm()).toEqual([]);
  });

  test('that ends with a new session gives callers the new one', async () => {
    const { client } = await castFilm();
    await nativeCast.suspend();
    const sessions = heard(cast.onSessionChanged);
    await nativeCast.connect('SESSION_RESUMED');
    expect(sessions).toHaveLength(1);
    expect(sessions[0]?.client).not.toBe(client);
  });
});

if (Platform.OS === 'android') {
  test('a session that ended while Android had destroyed the activity is gone when the app is in front again', async () => {
    await castFilm();
    nativeCast.endWithoutEvent();
    nativeDevice.emitAppState('active');
    await settle();
    expect([cast.getCurrentSession(), cast.getCastState()]).toEqual([null, 'NOT_CONNECTED']);
  });
}

test('a receiver that already plays reports its progress, and an idle one reports none', async () => {
  const { client } = await castFilm();
  const positions = heard(client.onMediaProgressUpdated);
  await settle();
  await nativeCast.playFor(1);
  await nativeCast.finish();
  expect(positions).toEqual([101]);
});

test('a new session knows what the receiver plays already', async () => {
  await castFilm();
  await nativeCast.end();
  let status: Promise<CastMediaStatus | null> | undefined;
  endings.push(
    cast.onSessionChanged((session) => {
      status = session?.client.getMediaStatus();
    }),
  );
  await nativeCast.connect();
  expect((await status)?.mediaInfo?.contentId).toBe('7');
});

test('a starting client takes over a connected session, and waits for a suspended one to resume', async () => {
  await nativeCast.connect();
  const early = googleCast();
  await settle();
  expect(early.getCurrentSession()?.device).toEqual(nativeCast.receiver);

  await nativeCast.suspend();
  const late = googleCast();
  await settle();
  expect(late.getCurrentSession()).toBeNull();
  await nativeCast.resume();
  expect(late.getCurrentSession()?.device).toEqual(nativeCast.receiver);
});

test('each receiver is listed once', async () => {
  const updates = heard(cast.onDevicesUpdated);
  await nativeCast.discover();
  expect([await cast.getDevices(), ...updates]).toEqual([[nativeCast.receiver], [nativeCast.receiver]]);
});
