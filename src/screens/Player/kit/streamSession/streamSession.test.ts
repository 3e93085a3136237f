import { createMachine } from 'src/services/machine/createMachine';
import type { FakeResponse, SentRequest } from 'src/store/testing/startStore';
import { startStore } from 'src/store/testing/startStore';
import { createConcurrencyAccess } from './createConcurrencyAccess';
import { getConcurrencyError } from './reportFailure';
import {
  initialReportingState,
  type ReportingCommand,
  type ReportingEvent,
  reportingTransition,
} from './sessionReporting';
import type { ReportedPlayback } from './streamContent';

const live: ReportedPlayback = {
  videoItem: { id: 'news' },
  liveChannel: { id: '12', contentProviderId: '7' },
  readyToPlay: true,
  isCastConnected: false,
  sessionId: 's1',
  isLive: true,
  isCatchup: false,
  isStartOver: false,
  isVodAsset: false,
  timeshiftInMin: 3,
  pausedByUser: false,
  seekedByUser: false,
};

/** Runs the state machine, and records its commands as texts. */
function startReporting() {
  const done: string[] = [];
  const machine = createMachine({
    initial: initialReportingState,
    transition: reportingTransition,
    perform(command: ReportingCommand) {
      if (command.type === 'report' || command.type === 'stop') {
        done.push(`${command.type} ${command.content.sessionId}`);
      } else if (command.type !== 'scheduleHeartbeat') {
        done.push(command.type);
      } else if (command.seconds) {
        done.push(`wait ${command.seconds}`);
      }
      if (command.type === 'renewSessionId') play({ sessionId: 's2' });
    },
  });
  machine.start();
  let playback = live;
  function play(changes: Partial<ReportedPlayback> = {}) {
    playback = { ...playback, ...changes };
    machine.send({ type: 'playbackChanged', playback });
  }
  return {
    play,
    send: (...events: ReportingEvent[]) => events.forEach(machine.send),
    /** Returns the commands since the last call. */
    done: () => done.splice(0),
    state: machine.getState,
  };
}

const accepted: ReportingEvent = { type: 'reportAccepted', nextUpdateInSec: 60 };
const failed = (status?: number): ReportingEvent => ({ type: 'reportFailed', failure: { status } });

test('reports a session when it is ready, and then at the interval that the responses set', () => {
  const reporting = startReporting();
  reporting.play({ readyToPlay: false });
  expect(reporting.done()).toEqual([]);
  reporting.play({ readyToPlay: true });
  reporting.send(accepted, { type: 'heartbeatDue' }, { type: 'reportAccepted', nextUpdateInSec: 0 });
  expect(reporting.done()).toEqual(['report s1', 'wait 60', 'report s1']);
});

test('a pause ends the session, and resuming begins a new one', () => {
  const reporting = startReporting();
  reporting.play();
  reporting.send(accepted);
  reporting.play({ pausedByUser: true });
  reporting.send({ type: 'stopEnded' });
  reporting.play({ pausedByUser: false });
  expect(reporting.done()).toEqual(['report s1', 'wait 60', 'stop s1', 'renewSessionId', 'report s2']);
});

test.each<[string, (reporting: ReturnType<typeof startReporting>) => void]>([
  ['the player closes or starts the programme over', (reporting) => reporting.send({ type: 'closed' })],
  ['another item follows', (reporting) => reporting.play({ videoItem: { id: 'film' }, sessionId: 's9' })],
])('a session that a pause has ended is not ended again when %s', (_event, happen) => {
  const reporting = startReporting();
  reporting.play();
  reporting.send(accepted);
  reporting.play({ pausedByUser: true });
  reporting.done();
  happen(reporting);
  expect(reporting.done()).toEqual([]);
});

test('the first report is still sent after a pause before the start of playback', () => {
  const reporting = startReporting();
  reporting.play({ readyToPlay: false, pausedByUser: true });
  reporting.play({ pausedByUser: false });
  reporting.play({ readyToPlay: true });
  expect(reporting.done()).toEqual(['report s1']);
});

test('a seek in a programme that was started over begins a new session', () => {
  const reporting = startReporting();
  reporting.play({ isStartOver: true });
  reporting.send(accepted);
  reporting.play({ seekedByUser: true });
  expect(reporting.done().slice(2)).toEqual(['stop s1', 'renewSessionId', 'report s2']);
});

test('the session continues when the next live programme begins', () => {
  const reporting = startReporting();
  reporting.play();
  reporting.send(accepted);
  reporting.play({ videoItem: { id: 'weather' } });
  reporting.send({ type: 'heartbeatDue' }, { type: 'closed' });
  expect(reporting.done()).toEqual(['report s1', 'wait 60', 'report s1', 'stop s1']);
});

test.each<[string, (reporting: ReturnType<typeof startReporting>) => void]>([
  ['another item', (reporting) => reporting.play({ videoItem: { id: 'film' }, sessionId: 's9' })],
  ['the same item, loaded again', (reporting) => reporting.play({ sessionId: 's9' })],
  [
    'a stream whose session the player has closed by itself',
    (reporting) => {
      reporting.send({ type: 'closed' });
      reporting.play({ readyToPlay: false });
      reporting.play({ readyToPlay: true, sessionId: 's9' });
    },
  ],
])('%s ends the last session and is reported at once', (_what, load) => {
  const reporting = startReporting();
  reporting.play();
  reporting.send(accepted);
  reporting.done();
  load(reporting);
  expect(reporting.done()).toEqual(['stop s1', 'report s9']);
});

test('a stream that is loaded again during a pause is reported when the user resumes it', () => {
  const reporting = startReporting();
  reporting.play();
  reporting.play({ pausedByUser: true });
  reporting.done();
  reporting.play({ sessionId: 's9' });
  expect(reporting.done()).toEqual([]);
  reporting.play({ pausedByUser: false });
  expect(reporting.done()).toEqual(['renewSessionId', 'report s2']);
});

test('sends no reports while a cast receiver plays', () => {
  const reporting = startReporting();
  reporting.play({ isCastConnected: true });
  reporting.play({ timeshiftInMin: 4 });
  expect(reporting.done()).toEqual([]);
});

test.each<[string, ReportingEvent[], string[]]>([
  ['retries a failed report once', [failed(409), failed(409)], ['report s1']],
  ['continues the heartbeat after a successful retry', [failed(500), accepted], ['report s1', 'wait 60']],
  ['stops the heartbeat after a rejection', [failed(400)], []],
  ['shows at once that the limit is reached', [failed(403)], ['showDeviceLimit']],
  ['shows that the limit is reached after a retry, too', [failed(409), failed(403)], ['report s1', 'showDeviceLimit']],
  [
    'renews an expired session and reports again',
    [failed(401), { type: 'tokenRefreshed' }],
    ['refreshToken', 'report s1'],
  ],
  [
    'keeps the interval after an empty response, even if it follows a failure',
    [accepted, { type: 'heartbeatDue' }, failed(500), { type: 'reportAccepted' }],
    ['wait 60', 'report s1', 'report s1', 'wait 60'],
  ],
  ['sends nothing more if the connection is lost before the first response', [{ type: 'reportFailed' }], []],
])('%s', (_fact, events, done) => {
  const reporting = startReporting();
  reporting.play();
  reporting.done();
  reporting.send(...events);
  expect(reporting.done()).toEqual(done);
});

test.each<[string, ReportingEvent[], string[]]>([
  ['a lost connection', [{ type: 'reportFailed' }], ['wait 60']],
  ['an unavailable login service', [failed(401), { type: 'refreshFailed' }], ['refreshToken', 'wait 60']],
])('%s keeps the interval of the last response', (_, events, done) => {
  const reporting = startReporting();
  reporting.play();
  reporting.send(accepted, { type: 'heartbeatDue' });
  reporting.done();
  reporting.send(...events);
  expect(reporting.done()).toEqual(done);
});

test('only a refused stream has a message for the user', () => {
  const keys = (key: string) => key;
  expect(getConcurrencyError({ status: 403, backendCode: 1301 }, keys)).toMatchObject({
    message: 'AP01 (403- 1301)',
    messageExtra1: 'APP_ERROR_AP01_TITLE',
  });
  expect(getConcurrencyError({ status: 403 }, keys)?.message).toBe('AP02 (403)');
  expect(getConcurrencyError({ status: 409 }, keys)).toBeNull();
});

const SESSION = '/session/{sessionId}/streaming';

const playerPorts = () => ({
  monitoringAttributes: () => ({}),
  setSessionId: jest.fn(),
  setPlayerPaused: jest.fn(),
  setReadyToPlay: jest.fn(),
  setErrorMessage: jest.fn(),
});

test('reports the end of each stream before the next one, even if the user changes channels quickly', async () => {
  const inFlight = new Set<string>();
  let maxInFlight = 0;
  const respond = async ({ path }: SentRequest) => {
    inFlight.add(path);
    maxInFlight = Math.max(maxInFlight, inFlight.size);
    await new Promise(setImmediate);
    inFlight.delete(path);
    return {};
  };
  const [a, b, c] = ['/session/a', '/session/b', '/session/c'];
  const { sent } = startStore(
    { Streaming: { content_reporting: '/session/{sessionId}', content_reporting_stop: '/session/{sessionId}/end' } },
    { [a]: respond, [b]: respond, [c]: respond, [`${a}/end`]: respond, [`${b}/end`]: respond },
  );
  const access = createConcurrencyAccess(playerPorts());
  for (const sessionId of ['a', 'b', 'c']) access.update({ ...live, sessionId });
  while (sent.length < 5 || inFlight.size > 0) await new Promise(setImmediate);
  access.release();
  expect(sent.map(({ path }) => path)).toEqual([a, `${a}/end`, b, `${b}/end`, c]);
  expect(maxInFlight).toBe(1);
});

test('reports the device and the content as strings, and stops the player when the limit is reached', async () => {
  const refusal: FakeResponse = { status: 403, body: { errorCode: 1301 } };
  const { sent } = startStore(
    { Streaming: { content_reporting: SESSION } },
    { '/session/s1/streaming': () => refusal },
  );
  const ports = playerPorts();
  const access = createConcurrencyAccess(ports);
  const limited = new Promise<void>((resolve) =>
    access.subscribe(() => {
      if (access.getState().isDeviceLimit) resolve();
    }),
  );
  access.update(live);
  await limited;
  access.release();
  expect(sent[0]).toMatchObject({ path: '/session/s1/streaming', authorization: 'Bearer access' });
  expect(sent[0]?.body).toEqual({
    contentProviderId: '7',
    deviceId: expect.any(String),
    deviceModel: expect.any(String),
    channelId: '12',
    timeShiftInMin: '3',
    type: 'LIVE',
  });
  expect(ports.setPlayerPaused).toHaveBeenCalledWith(true);
});
