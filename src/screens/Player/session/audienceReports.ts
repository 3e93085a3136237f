import { isIos } from 'src/platform/os';
import { CLIENT_VERSION } from 'src/services/device/deviceInfo';
import { selectPlayerConfig } from 'src/store/player/selectors';
import { selectUserCountryCode, selectUserData } from 'src/store/user/selectors';
import {
  AD_BREAK,
  END_AD_BREAK,
  SWRVE_VIDEO_END,
  SWRVE_VIDEO_LOAD,
  SWRVE_VIDEO_PAUSED,
  SWRVE_VIDEO_RESUMED,
} from 'src/tracking/events/eventNames';
import { isMeasurementAllowed } from './createNielsenInstance';
import { onAirAt } from './liveEdge';
import { getNielsenMetadata } from './nielsenMetadata';
import type { Player, PlayerOperations } from './player';

/** The value of `lastProgress` until the start of playback has been reported. */
const NOT_STARTED = -1;

/**
 * The reported position of a live stream grows by one second with each report. It is only corrected if it differs from
 * the real position by more than this, in seconds, for example after the phone was locked while a receiver played.
 * Smaller differences are normal: on Android, positions count from the start of a window that moves on in steps.
 */
const MAX_DRIFT = 15;

/**
 * Events that stop the position reports (true) or start them again (false). Events that aren't listed change nothing.
 */
const pausesPositionReports: Readonly<Record<string, boolean | undefined>> = {
  [SWRVE_VIDEO_PAUSED]: true,
  [SWRVE_VIDEO_END]: true,
  [SWRVE_VIDEO_LOAD]: false,
  [SWRVE_VIDEO_RESUMED]: false,
  [AD_BREAK]: false,
};

/** Reports to the audience measurement which content plays, and every second its position. */
export function audienceReports(player: Player) {
  const { audience, store } = player.ports;
  let areReportsPaused = false;
  /** The last reported position. For a live stream, this is when the picture was on air, in seconds since the epoch. */
  let lastProgress = NOT_STARTED;

  /** Returns undefined if the measurement isn't allowed, or if it hasn't started yet. */
  function instanceId() {
    const state = store.getState();
    return isMeasurementAllowed(state) ? selectPlayerConfig(state).nielsenId : undefined;
  }

  function metadata(playheadStart: number) {
    const { isLive, isCatchup, liveChannel } = player.derived;
    const { currentItem, liveProgram, isAutoplay, nielsenDuration } = player.state;
    const state = store.getState();
    return getNielsenMetadata(
      {
        countryCode: selectUserCountryCode(state),
        isLive,
        isCatchup,
        isAutoplay,
        nielsenDuration,
        item: currentItem,
        liveProgram,
        liveChannel,
        userId: selectUserData(state)?.userId,
        playerVersion: `Tavorin Mobile ${isIos() ? 'iOS' : 'Android'}`,
        clientVersion: CLIENT_VERSION,
      },
      playheadStart,
    );
  }

  function nielsenPlayReport(playheadStart: number) {
    const { isLive, liveChannel } = player.derived;
    const { nielsenDuration, currentItem, url } = player.state;
    const id = instanceId();
    if (id && (nielsenDuration || isLive)) {
      const channelName = liveChannel?.title ?? currentItem?.title ?? '';
      audience.play(id, { channelName, ...(!liveChannel && { mediaUrl: url }) });
      audience.loadMetadata(id, metadata(playheadStart));
    }
    areReportsPaused = false;
  }

  const operations = {
    nielsenPlayReport,

    /** Makes the next report correct the position, also after a short seek. */
    onLiveSeek() {
      if (lastProgress !== NOT_STARTED) lastProgress = 0;
    },

    trackPosition(position, skipPlayReport = false, reportOnly = false) {
      const id = instanceId();
      if (!id) return;
      const { isLive } = player.derived;
      // An ad in a live stream is reported with position 0.
      const onAir = Math.floor(onAirAt(player, position || player.state.playerCurrentTime));
      if (lastProgress === NOT_STARTED && !skipPlayReport) {
        nielsenPlayReport(onAir);
        lastProgress = 0;
      }
      if (reportOnly) return;
      const next = lastProgress + 1;
      const livePlayhead = Math.abs(next - onAir) > MAX_DRIFT ? onAir : next;
      const playhead = isLive ? livePlayhead : Math.floor(position);
      if (!(position >= 0) || areReportsPaused || playhead === lastProgress) return;
      audience.setPlayheadPosition(id, playhead);
      lastProgress = playhead;
    },

    restartNielsenContent() {
      const id = instanceId();
      if (!id) return;
      audience.loadMetadata(id, metadata(0));
      audience.setPlayheadPosition(id, 0);
    },

    resetTracking() {
      lastProgress = NOT_STARTED;
    },
  } satisfies Partial<PlayerOperations>;

  /** Reports pauses, ad breaks and the end of playback, only for live television and its recordings. */
  function onTrackedEvent(event: string) {
    const { isLive, isCatchup } = player.derived;
    if (!isLive && !isCatchup) return;
    const id = instanceId();
    areReportsPaused = pausesPositionReports[event] ?? areReportsPaused;
    if (!id) return;
    switch (event) {
      case SWRVE_VIDEO_PAUSED:
        audience.stop(id);
        break;
      case SWRVE_VIDEO_END:
        audience.end(id);
        break;
      case AD_BREAK:
        audience.stop(id);
        audience.loadMetadata(id, { ...player.state.adItem });
        break;
      case END_AD_BREAK:
        audience.stop(id);
        audience.loadMetadata(id, metadata(Math.floor(onAirAt(player, player.state.playerCurrentTime))));
        break;
    }
  }

  return { operations, onTrackedEvent };
}
