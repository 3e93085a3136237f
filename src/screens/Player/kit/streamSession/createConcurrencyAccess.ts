import { deviceInfo } from 'src/platform/device';
import { checkConcurrencyStream } from 'src/services/data-manager/streams';
import { UUID } from 'src/services/device/randomText';
import type { PlayerFailure } from 'src/services/errors/playerErrors';
import { queued } from 'src/services/http/queued';
import { translate } from 'src/services/locale/translationSetup';
import { createMachine } from 'src/services/machine/createMachine';
import { store } from 'src/store/core/store';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import { refreshSession } from 'src/store/user/refreshSession';
import { selectAccessToken } from 'src/store/user/selectors';
import type { MonitoringAttributes } from 'src/tracking/monitoring/NewRelicError';
import { recordError } from 'src/tracking/monitoring/recordError';
import { getConcurrencyError, reportFailureOf } from './reportFailure';
import { reportRequest } from './reportRequest';
import {
  initialReportingState,
  type ReportingCommand,
  type ReportingEvent,
  reportingTransition,
} from './sessionReporting';
import type { ReportedPlayback, StreamContent } from './streamContent';

interface ConcurrencyPorts {
  /** Attributes for the error record when the back end refuses a stream. */
  monitoringAttributes(): MonitoringAttributes;
  setSessionId(sessionId: string): void;
  setPlayerPaused(isPaused: boolean): void;
  setReadyToPlay(isReady: boolean): void;
  setErrorMessage(failure: PlayerFailure): void;
}

const LIMIT_REACHED = 'P213';

/** Reports what a player plays while its screen is open, so that the back end can count the account's streams. */
export function createConcurrencyAccess(ports: ConcurrencyPorts) {
  let heartbeat: { timer: ReturnType<typeof setTimeout>; dueAtMs: number } | undefined;
  const machine = createMachine({ initial: initialReportingState, transition: reportingTransition, perform });
  machine.start();

  function scheduleHeartbeat(seconds?: number) {
    clearTimeout(heartbeat?.timer);
    heartbeat = seconds
      ? { timer: setTimeout(sendHeartbeat, seconds * 1000), dueAtMs: Date.now() + seconds * 1000 }
      : undefined;
  }

  function sendHeartbeat() {
    scheduleHeartbeat(undefined);
    machine.send({ type: 'heartbeatDue' });
  }

  // Sends the requests one after the other. If an account has reached its limit, the back end only accepts a new stream
  // after it has received the end of the old one.
  const request = queued(async (content: StreamContent, isStop: boolean) => {
    const state = store.getState();
    const { uniqueId: deviceId, model: deviceModel } = deviceInfo;
    const reporter = { deviceId, deviceModel, profileId: selectActiveProfile(state)?.id };
    try {
      return await checkConcurrencyStream({
        datasource: reportRequest(content, reporter, isStop),
        accessToken: selectAccessToken(state),
      });
    } catch (error) {
      const refusal = getConcurrencyError(reportFailureOf(error), translate);
      if (refusal) {
        const { message, messageExtra1, messageExtra2, messageExtra3 = '', messageErrorCode } = refusal;
        const body = content.type === 'VOD' ? messageExtra2 : messageExtra3;
        recordError(message, messageExtra1, body, messageErrorCode, ports.monitoringAttributes());
      }
      throw error;
    }
  });

  function perform(command: ReportingCommand, send: (event: ReportingEvent) => void) {
    switch (command.type) {
      case 'report':
        request(command.content, false).then(
          (response) => send({ type: 'reportAccepted', nextUpdateInSec: response && (response.nextUpdateInSec ?? 0) }),
          (error) => send({ type: 'reportFailed', failure: reportFailureOf(error) }),
        );
        return;
      case 'stop': {
        const onEnd = () => send({ type: 'stopEnded' });
        request(command.content, true).then(onEnd, onEnd);
        return;
      }
      case 'scheduleHeartbeat':
        scheduleHeartbeat(command.seconds);
        return;
      case 'renewSessionId':
        ports.setSessionId(UUID());
        return;
      case 'refreshToken':
        refreshSession({ configLoadNeeded: true }).then((isRenewed) =>
          send({ type: isRenewed ? 'tokenRefreshed' : 'refreshFailed' }),
        );
        return;
      case 'showDeviceLimit':
        ports.setPlayerPaused(true);
        ports.setReadyToPlay(false);
        ports.setErrorMessage({
          error: { localizedDescription: translate('ERR_PLAYER_GENERIC_MESSAGE'), code: LIMIT_REACHED },
        });
    }
  }

  return {
    /** `isDeviceLimit` is true if the account has reached a limit, and `error` says which one. */
    getState: machine.getState,
    subscribe: machine.subscribe,
    update: (playback: ReportedPlayback) => machine.send({ type: 'playbackChanged', playback }),
    /**
     * Sends a heartbeat if it is due. Call this regularly in picture-in-picture mode, because Android runs no timers
     * there.
     */
    sendHeartbeatIfDue() {
      if (heartbeat && Date.now() >= heartbeat.dueAtMs) sendHeartbeat();
    },
    onDeviceLimitReset: () => machine.send({ type: 'deviceLimitReset' }),
    closeConcurrencySession: () => machine.send({ type: 'closed' }),
    release() {
      machine.stop();
      scheduleHeartbeat(undefined);
    },
  };
}
