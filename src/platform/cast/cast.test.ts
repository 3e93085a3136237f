import { cast } from 'src/platform/cast';

const LIVING_ROOM = { deviceId: 'living-room', friendlyName: 'Living room' };

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

test('a listed receiver is found, plays the media that it gets and reports the end', async () => {
  await cast.startDiscovery();
  expect(cast.getCastState()).toBe('NO_DEVICES_AVAILABLE');

  Object.assign(globalThis, { tavorinCastDevices: [LIVING_ROOM] });
  const states: string[] = [];
  const endStates = cast.onCastStateChanged((state) => states.push(state));
  await cast.startDiscovery();
  expect(await cast.getDevices()).toEqual([LIVING_ROOM]);

  const starting = cast.startSession('living-room');
  await jest.advanceTimersByTimeAsync(500);
  await starting;
  expect(states).toEqual(['NOT_CONNECTED', 'CONNECTING', 'CONNECTED']);

  const { client } = cast.getCurrentSession()!;
  const progress: number[] = [];
  const onEnded = jest.fn();
  client.onMediaProgressUpdated((position) => progress.push(position));
  client.onMediaPlaybackEnded(onEnded);
  await client.loadMedia({ mediaInfo: { contentId: '7', streamDuration: 12 }, startTime: 10 });
  await jest.advanceTimersByTimeAsync(5000);
  expect(progress).toEqual([11, 12]);
  expect(onEnded).toHaveBeenCalledTimes(1);
  expect(await client.getMediaStatus()).toBeNull();

  await cast.endCurrentSession(true);
  expect(cast.getCurrentSession()).toBeNull();
  endStates();
});

test('a receiver that is disconnected without stopping keeps playing for the next session', async () => {
  Object.assign(globalThis, { tavorinCastDevices: [LIVING_ROOM] });
  const connect = async () => {
    await cast.startDiscovery();
    const starting = cast.startSession('living-room');
    await jest.advanceTimersByTimeAsync(500);
    await starting;
    return cast.getCurrentSession()!.client;
  };
  const customData = { assetId: 'film', apiToken: 'secret' };
  await (await connect()).loadMedia({ mediaInfo: { contentId: '7', customData } });
  await cast.endCurrentSession(false);
  // Any phone can connect and read this, so the sender's token isn't part of it.
  const { mediaInfo } = (await (await connect()).getMediaStatus())!;
  expect(mediaInfo).toEqual({ contentId: '7', customData: { assetId: 'film' } });
  await cast.endCurrentSession(true);
});
