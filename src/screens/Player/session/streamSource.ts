import { mayReopenLive } from 'src/components/playback/mayReopenLive';
import { isAndroid } from 'src/platform/os';
import { getPsumError } from 'src/services/errors/applicationErrors';
import {
  INVALID_STREAM_ERROR,
  PLAYER_REFRESH_ERROR,
  type PlayerFailure,
  playerErrorRecordOf,
} from 'src/services/errors/playerErrors';
import { streamType } from 'src/services/locale/localeConstants';
import { translate } from 'src/services/locale/translationSetup';
import { encodeUrlWithTime } from 'src/services/playback/encodeUrlWithTime';
import { getDaiVideoSrc } from 'src/services/playback/getDaiVideoSrc';
import { text } from 'src/services/records/readers';
import { refreshSession } from 'src/store/user/refreshSession';
import { selectDaiSystem } from 'src/store/user/selectors';
import { SWRVE_VIDEO_END } from 'src/tracking/events/eventNames';
import { NR_MessageTypes } from 'src/tracking/monitoring/messageTypes';
import { recordError } from 'src/tracking/monitoring/recordError';
import { nowInSeconds, type Player, type PlayerOperations } from './player';
import { chooseStream, hasInsertedAds } from './streamChoice';

const MAX_ATTEMPTS = 3;
/** If the lookup of a newer address takes longer than this, the player uses the address that it already knows. */
const LOOKUP_TIMEOUT_MS = 10_000;
const LICENSE_UNAUTHORIZED = '6004_401';
/**
 * The addresses that a lookup finds are only valid for some hours. If a stream fails later than this after its lookup,
 * the player looks for a new address before it shows an error.
 */
const LOOK_UP_AGAIN_AFTER_MS = 60_000;
/**
 * If a licence is refused within this time after the session was renewed, another renewal wouldn't help. Android reports
 * a refusal late, because it first repeats the request.
 */
const REFUSED_FOR_GOOD_MS = 60_000;
/**
 * In seconds. Android's player tries to load more every few seconds while there is no connection. If its buffer is nearly
 * empty when the connection returns, it gives up before its next attempt.
 */
const LATE_FAILURE_SECONDS = 10;
/** How long a retry waits, so that the error message is cleared before the video element tries again. */
const RETRY_DELAY_MS = 10;

/** Finds the stream that the video element opens for an item, and handles its failures. */
export function streamSourceOperations(player: Player) {
  const { ports } = player;
  let latestLookup = 0;
  let reopenedAtMs = 0;
  /**
   * The value of `playing` while no stream plays, or while another address is looked up. `renewedMs` is when the session
   * was last renewed because the stream's licence was refused.
   */
  const nothing: { url: string; streamId?: string; renewedMs: number; sinceMs: number } = {
    url: '',
    renewedMs: 0,
    sinceMs: 0,
  };
  let playing = nothing;

  const needsLookup = () =>
    !!player.derived.liveChannel?.psum && !!player.state.currentItem && !player.derived.isVodAsset;

  async function lookUp(startOver: boolean): Promise<string | undefined> {
    const level = isAndroid() ? await ports.playout.getDRMLevel().catch(() => null) : null;
    const { isLive, isCatchup, channelId } = player.derived;
    const { currentItem, liveProgram } = player.state;
    if (isLive) {
      const airingId = (liveProgram ?? currentItem)?.id;
      return ports.playout.getLivePsumUrl(channelId, streamType, level, startOver, airingId);
    }
    return isCatchup ? ports.playout.getCatchupPsumUrl(currentItem?.id, streamType, level) : undefined;
  }

  function play(url: string, streamId: string | undefined) {
    if (url && !streamId) {
      // Without the stream's id no licence can be requested, and the video would wait for it forever.
      player.set({ url, errorMessage: INVALID_STREAM_ERROR });
      return;
    }
    playing = { url, streamId, renewedMs: 0, sinceMs: Date.now() };
    ports.kit.getDRM(streamId, url);
    player.set({ url, daiRetryCount: 0 });
  }

  /**
   * Records a failed lookup for the operator. The user gets no message, because the address that the player already
   * knows may still work.
   */
  function recordFailedLookup(failure: PlayerFailure) {
    const { errorCode = '', translationKey = '' } = playerErrorRecordOf(failure) ?? {};
    const attributes = { ...player.state.newRelicBase, messageType: NR_MessageTypes.SILENT_ERROR };
    recordError(errorCode, translate(translationKey), errorCode, errorCode, attributes, true);
  }

  async function resolve(url: string, streamId: string | undefined, startOver: boolean) {
    latestLookup += 1;
    playing = nothing;
    const thisLookup = latestLookup;
    const failure = getPsumError(player.derived.isLive, startOver);
    const playKnownUrl = () => {
      recordFailedLookup(failure);
      play(url, streamId);
    };
    const stopWaiting = player.later(LOOKUP_TIMEOUT_MS, () => {
      if (!url || thisLookup !== latestLookup) return;
      latestLookup += 1;
      playKnownUrl();
    });
    for (let attempt = 0; attempt < MAX_ATTEMPTS; attempt++) {
      const found = await lookUp(startOver);
      // The result comes too late: the user has chosen another item, or the player already uses the known address.
      if (thisLookup !== latestLookup) return;
      if (found) {
        stopWaiting();
        play(found, streamId);
        return;
      }
    }
    stopWaiting();
    if (url) {
      playKnownUrl();
    } else {
      player.set({ errorMessage: failure, url: undefined, source: undefined, daiRetryCount: 0 });
    }
  }

  /**
   * Whether the stream may have failed only because its address has expired. In the background, the error stays: Android
   * opens no stream there, and when the user returns, the failed stream is opened again anyway.
   */
  function mayHaveExpired() {
    const { isOnline, appState } = player.state;
    const isOld = Date.now() - playing.sinceMs > LOOK_UP_AGAIN_AFTER_MS;
    return needsLookup() && isOld && isOnline && appState !== 'background';
  }

  /**
   * Whether the stream may have failed only because the connection was lost. In the background, Android opens no stream, so
   * its picture-in-picture window would keep the last picture. The error stays there, because it closes that window.
   */
  function isLateFailure() {
    const { reconnectedAt = 0, appState } = player.state;
    const canOpen = !isAndroid() || appState !== 'background';
    return nowInSeconds() - reconnectedAt <= LATE_FAILURE_SECONDS && canOpen;
  }

  function sourceWithAds(url: string) {
    const { daiRetryCount, currentItem } = player.state;
    const { isLive, liveChannel } = player.derived;
    const system = selectDaiSystem(ports.store.getState());
    return getDaiVideoSrc({
      uri: url,
      isLive,
      daiBaseUrl: isLive ? liveChannel?.daiStream?.url : liveChannel?.daiStream?.cuBaseUrl,
      channelId: liveChannel?.daiChannelId,
      contentId: isLive ? liveChannel?.id : currentItem?.sourceCrid,
      userId: system?.userId,
      userSegment: text(system?.attributes?.segmentData),
      retryCount: daiRetryCount,
    });
  }

  return {
    requestStream() {
      const choice = chooseStream(player.state.currentItem, player.derived);
      if (choice?.channelId && choice.channelId === player.state.lastLiveChannelId) return;
      player.set({ lastLiveChannelId: choice?.channelId ?? '' });
      if (player.state.currentItem) player.checkPlayableUrl();
      if (choice) player.loadStreamUrl(choice.url, choice.streamId);
    },

    loadStreamUrl(url = '', streamId, startOver = false) {
      if (needsLookup()) {
        void resolve(url, streamId, startOver);
      } else {
        latestLookup += 1;
        play(url, streamId);
      }
    },

    cancelLookups() {
      latestLookup += 1;
      playing = nothing;
      ports.kit.getDRM(undefined, undefined);
    },

    buildSource() {
      const { url, daiRetryCount, source, currentItem } = player.state;
      if (!url) return;
      const mayTryAds = daiRetryCount < MAX_ATTEMPTS;
      const next = mayTryAds && hasInsertedAds(player.derived) ? sourceWithAds(url) : { uri: url };
      if (player.derived.isCatchup && !mayTryAds) ports.kit.getDRM(currentItem?.catchupInstance?.streamId, url);
      if (source?.uri && next.uri !== source.uri && next.uri !== encodeUrlWithTime(source.uri)) {
        player.track(SWRVE_VIDEO_END);
      }
      player.set({ source: next });
    },

    onError(failure) {
      // This is the old stream, which stays on the screen until the address of the next one has been found.
      if (playing === nothing) return;
      const { source, daiRetryCount, maxForceRetryNumber } = player.state;
      if (player.derived.isLive && mayReopenLive(failure, reopenedAtMs, Date.now())) {
        // The video element stops after this error and can't seek any more, so the stream must be opened again at the
        // live edge.
        reopenedAtMs = Date.now();
        player.onJumpToLive();
        player.set({ maxForceRetryNumber: maxForceRetryNumber + 1 });
      } else if (
        failure.error.errorCode === LICENSE_UNAUTHORIZED &&
        Date.now() - playing.renewedMs > REFUSED_FOR_GOOD_MS
      ) {
        player.onRefreshTokenNeeded();
      } else if (mayHaveExpired()) {
        player.set({ readyToPlay: false });
        void resolve(playing.url, playing.streamId, player.state.isStartOver);
      } else if (source?.headers?.daiUrl && daiRetryCount < MAX_ATTEMPTS) {
        player.set({ daiRetryCount: daiRetryCount + 1 });
      } else if (isLateFailure()) {
        player.set({ reconnectedAt: undefined });
        player.reopenStream();
      } else {
        player.set({ errorMessage: failure });
      }
    },

    async onRefreshTokenNeeded() {
      const refused = playing;
      const isRenewed = await refreshSession({ configLoadNeeded: false });
      if (refused !== playing) return;
      // The video opens the stream again with the new licence settings, and continues at its position.
      if (!isRenewed) {
        player.set({ errorMessage: PLAYER_REFRESH_ERROR });
        return;
      }
      playing.renewedMs = Date.now();
      ports.kit.getDRM(playing.streamId, playing.url);
    },

    onRetry() {
      player.set({ isPaused: false, pausedByUser: false });
      player.reopenStream();
    },

    reopenStream() {
      player.set({ errorMessage: undefined, reportedBitrate: undefined });
      player.later(RETRY_DELAY_MS, () => {
        const { source, maxForceRetryNumber } = player.state;
        player.set({ maxForceRetryNumber: maxForceRetryNumber + 1 });
        if (source) return;
        // The video element has no stream that it could open again, so one must be requested. `requestStream` does
        // nothing for the channel in `lastLiveChannelId`, so that value is cleared first.
        player.set({ lastLiveChannelId: '' });
        player.requestStream();
      });
    },
  } satisfies Partial<PlayerOperations>;
}
