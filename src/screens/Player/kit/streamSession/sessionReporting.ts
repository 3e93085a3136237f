import type { Transition } from 'src/services/machine/createMachine';
import type { ReportFailure } from './reportFailure';
import { isSameContent, type ReportedPlayback, type StreamContent, streamContentOf } from './streamContent';

/**
 * The state that decides when to report a stream session to the back end: when it begins, then at the interval that
 * each response sets, and when it ends. The back end uses these reports to count the account's streams.
 */
interface ReportingState {
  playback?: ReportedPlayback;
  content?: StreamContent;
  /** The content that was played last. Its session must be ended when another one begins. */
  lastContent?: StreamContent;
  /**
   * The session whose end has already been reported. Its end must not be reported again, for example when the user
   * pauses and then closes the player.
   */
  endedSessionId?: string;
  currentSessionId?: string;
  isFirstReportSent: boolean;
  /** Whether a report is due. */
  isPending: boolean;
  /**
   * Whether the latest report is a retry of a failed one. The latest report is the one that is due or, if none is due,
   * the one that was sent last.
   */
  isRetry: boolean;
  /** Whether the back end has rejected further heartbeats from this player. */
  isStopped: boolean;
  /** Whether the session has ended because the user has paused. */
  isStoppedByPause: boolean;
  isDeviceLimit: boolean;
  requestsInFlight: number;
  nextUpdateInSec?: number;
  error?: ReportFailure;
  isErrorHandled: boolean;
}

export type ReportingEvent =
  | { type: 'playbackChanged'; playback: ReportedPlayback }
  /**
   * `nextUpdateInSec` is 0 if the back end wants no more reports. If it is missing, the previous interval stays valid.
   */
  | { type: 'reportAccepted'; nextUpdateInSec?: number }
  /** `failure` is undefined if the connection was lost. */
  | { type: 'reportFailed'; failure?: ReportFailure }
  | { type: 'stopEnded' }
  | { type: 'heartbeatDue' }
  | { type: 'tokenRefreshed' }
  | { type: 'refreshFailed' }
  | { type: 'closed' }
  | { type: 'deviceLimitReset' };

export type ReportingCommand =
  | { type: 'report'; content: StreamContent }
  | { type: 'stop'; content: StreamContent }
  /** Restarts the timer of the heartbeat, or only stops it if there are no `seconds`. */
  | { type: 'scheduleHeartbeat'; seconds?: number }
  /** Gives the player a new session id, which comes back with the next `playbackChanged`. */
  | { type: 'renewSessionId' }
  | { type: 'refreshToken' }
  | { type: 'showDeviceLimit' };

export const initialReportingState: ReportingState = {
  isFirstReportSent: false,
  isPending: true,
  isRetry: false,
  isStopped: false,
  isStoppedByPause: false,
  isDeviceLimit: false,
  requestsInFlight: 0,
  isErrorHandled: true,
};

export function reportingTransition(
  state: ReportingState,
  event: ReportingEvent,
): Transition<ReportingState, ReportingCommand> {
  const commands: ReportingCommand[] = [];
  let next = stateAfter(state, event, commands);
  next = handleFailure(next, commands);
  if (mayHaveToReport(state, next)) next = reportIfDue(next, commands);
  if (needsNewHeartbeat(state, next)) commands.push({ type: 'scheduleHeartbeat', seconds: heartbeatSeconds(next) });
  return { state: next, commands };
}

const stop = (content: StreamContent, state: ReportingState, commands: ReportingCommand[]): ReportingState => {
  if (content.sessionId === state.endedSessionId) return state;
  commands.push({ type: 'stop', content });
  return { ...state, endedSessionId: content.sessionId, requestsInFlight: state.requestsInFlight + 1 };
};

function stateAfter(state: ReportingState, event: ReportingEvent, commands: ReportingCommand[]): ReportingState {
  const requestsInFlight = state.requestsInFlight - 1;
  switch (event.type) {
    case 'playbackChanged':
      return onPlaybackChange(state, event.playback, commands);
    case 'reportAccepted':
      return {
        ...state,
        requestsInFlight,
        nextUpdateInSec: event.nextUpdateInSec ?? state.nextUpdateInSec,
        error: undefined,
      };
    case 'reportFailed':
      return event.failure
        ? { ...state, requestsInFlight, error: event.failure, isErrorHandled: false }
        : { ...state, requestsInFlight };
    case 'stopEnded':
      return { ...state, requestsInFlight };
    case 'heartbeatDue':
      return { ...state, isRetry: false, isPending: true };
    case 'tokenRefreshed':
      return { ...state, isRetry: true, isPending: true };
    case 'refreshFailed':
      // The login service is unavailable at the moment. The next heartbeat tries again, as after a lost connection.
      return { ...state, error: undefined };
    case 'closed':
      return state.lastContent ? { ...stop(state.lastContent, state, commands), lastContent: undefined } : state;
    case 'deviceLimitReset':
      return { ...state, isDeviceLimit: false };
  }
}

function onPlaybackChange(
  before: ReportingState,
  playback: ReportedPlayback,
  commands: ReportingCommand[],
): ReportingState {
  const rebuilt = streamContentOf(playback);
  const content = isSameContent(rebuilt, before.content) ? before.content : rebuilt;
  let state: ReportingState = { ...before, playback, content };
  if (content && content !== before.content) state = onContentChange(state, content, commands);
  const { pausedByUser = false, seekedByUser = false } = before.playback ?? {};
  if (playback.pausedByUser && !pausedByUser) return endByPause(state, commands);
  if (!playback.pausedByUser && pausedByUser && state.isStoppedByPause) {
    commands.push({ type: 'renewSessionId' });
    return { ...state, isStoppedByPause: false };
  }
  const isSeekStart = playback.seekedByUser && !seekedByUser;
  if (isSeekStart && playback.isStartOver && !playback.pausedByUser && state.isFirstReportSent && state.lastContent) {
    state = stop(state.lastContent, state, commands);
    commands.push({ type: 'renewSessionId' });
  }
  return state;
}

/**
 * Each load of a stream begins a new session, even if the same item loads again. But the session continues when the
 * next programme of a live channel begins.
 */
function onContentChange(state: ReportingState, content: StreamContent, commands: ReportingCommand[]): ReportingState {
  const { lastContent, currentSessionId, isFirstReportSent, isStoppedByPause } = state;
  if (content.sessionId === currentSessionId) return { ...state, lastContent: content };
  const next = lastContent && isFirstReportSent ? stop(lastContent, state, commands) : state;
  return {
    ...next,
    lastContent: content,
    currentSessionId: content.sessionId,
    isFirstReportSent: false,
    isPending: !isStoppedByPause,
  };
}

function endByPause(state: ReportingState, commands: ReportingCommand[]): ReportingState {
  if (!state.content) return state;
  return { ...stop(state.content, state, commands), isStoppedByPause: true, isPending: false };
}

/**
 * Reacts to a failed report. A rejection (400) and a reached limit (403) are final. After any other error response, the
 * report is retried once. If it fails again, the heartbeat stops until the next session.
 */
function handleFailure(state: ReportingState, commands: ReportingCommand[]): ReportingState {
  if (state.isErrorHandled || state.requestsInFlight > 0 || !state.error) return state;
  const handled = { ...state, isErrorHandled: true };
  const { status } = state.error;
  if (status === 400) return { ...handled, isStopped: true };
  if (status === 403) {
    commands.push({ type: 'showDeviceLimit' });
    return { ...handled, isDeviceLimit: true };
  }
  if (status === undefined || state.isRetry) return handled;
  if (status === 401) {
    commands.push({ type: 'refreshToken' });
    return handled;
  }
  return { ...handled, isRetry: true, isPending: true };
}

const mayHaveToReport = (before: ReportingState, after: ReportingState) =>
  before.content !== after.content ||
  before.isPending !== after.isPending ||
  before.playback?.pausedByUser !== after.playback?.pausedByUser;

function reportIfDue(state: ReportingState, commands: ReportingCommand[]): ReportingState {
  const { content, playback } = state;
  if (!state.isPending || !content || !playback || playback.pausedByUser || playback.isCastConnected) return state;
  commands.push({ type: 'report', content });
  return {
    ...state,
    endedSessionId: undefined,
    isPending: false,
    isFirstReportSent: true,
    requestsInFlight: state.requestsInFlight + 1,
  };
}

/**
 * Whether the timer of the heartbeat must be set again. For example, it stops while a request is running, and restarts
 * after the response.
 */
const needsNewHeartbeat = (before: ReportingState, after: ReportingState) =>
  before.requestsInFlight !== after.requestsInFlight ||
  before.nextUpdateInSec !== after.nextUpdateInSec ||
  before.error !== after.error ||
  before.isRetry !== after.isRetry;

function heartbeatSeconds(state: ReportingState): number | undefined {
  const isResting = state.error || state.requestsInFlight > 0 || state.isStopped || state.isStoppedByPause;
  return isResting || !state.nextUpdateInSec || state.nextUpdateInSec < 0 ? undefined : state.nextUpdateInSec;
}
