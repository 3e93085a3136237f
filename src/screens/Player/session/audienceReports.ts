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
import { getNielsenMetadata, isMeasured } from './nielsenMetadata';
import { nowInSeconds, type Player, type PlayerOperations } from './player';

type AudienceOperations = Pick<
  PlayerOperations,
  'trackPosition' | 'nielsenPlayReport' | 'setLiveTimestamp' | 'restartNielsenContent' | 'resetTracking'
>;

/** The value of `lastProgress` until the start of playback has been reported. */
const NOT_STARTED = -1;

/**
 * Events that stop the position reports (true) or start them again (false). Events that aren't listed change nothing.
 */
const holdsPosition: Readonly<Record<string, boolean | undefined>> = {
  [SWRVE_VIDEO_PAUSED]: true,
  [SWRVE_VIDEO_END]: true,
  [SWRVE_VIDEO_LOAD]: false,
  [SWRVE_VIDEO_RESUMED]: false,
  [AD_BREAK]: false,
};

/** Tells the audience measurement which content plays, and reports its position every second. */
export function audienceReports(player: Player) {
  const { audience, store } = player.ports;
  let isHeld = false;
  /** The reported position of a live stream, in seconds since the epoch. Each report adds one second. */
  let liveTimestamp = 0;
  let lastProgress = NOT_STARTED;

  const instanceId = () => selectPlayerConfig(store.getState()).nielsenId;

  function metadata(playheadStart: number) {
    const { isLive, isCatchup, liveChannel } = player.facts;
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

  const onAirAt = (position: number) => {
    const start = player.state.liveProgram?.air_time_start;
    return start ? start + position : nowInSeconds();
  };

  function nielsenPlayReport(playheadStart: number) {
    const { isLive, liveChannel } = player.facts;
    const { nielsenDuration, currentItem, url } = player.state;
    const id = instanceId();
    if (id && (nielsenDuration || isLive)) {
      const channelName = liveChannel?.title ?? currentItem?.title ?? '';
      audience.play(id, { channelName, ...(!liveChannel && { mediaUrl: url }) });
      audience.loadMetadata(id, metadata(playheadStart));
    }
    isHeld = false;
  }

  const operations: AudienceOperations = {
    nielsenPlayReport,

    setLiveTimestamp(epochSeconds) {
      liveTimestamp = epochSeconds;
    },

    trackPosition(position, skipPlayReport = false, reportOnly = false) {
      if (lastProgress === NOT_STARTED && !skipPlayReport) {
        nielsenPlayReport(Math.floor(onAirAt(position)));
        lastProgress = 0;
      }
      if (reportOnly) return;
      const { isLive } = player.facts;
      const running = liveTimestamp ? liveTimestamp + 1 : onAirAt(position);
      if (!liveTimestamp) liveTimestamp = running;
      const playhead = Math.floor(isLive ? running : position);
      const id = instanceId();
      if (!(position >= 0) || !id || isHeld || playhead === lastProgress) return;
      audience.setPlayheadPosition(id, playhead);
      lastProgress = playhead;
      if (isLive) liveTimestamp = playhead;
    },

    restartNielsenContent() {
      const id = instanceId();
      if (!id) return;
      audience.loadMetadata(id, metadata(0));
      audience.setPlayheadPosition(id, 0);
    },

    resetTracking() {
      lastProgress = NOT_STARTED;
      liveTimestamp = 0;
    },
  };

  /**
   * Reports pauses, ad breaks and the end of playback. Only some countries measure the audience, and only for live
   * television and its recordings.
   */
  function followEvent(event: string) {
    const { isLive, isCatchup } = player.facts;
    if (!isMeasured(selectUserCountryCode(store.getState())) || !(isLive || isCatchup)) return;
    const id = instanceId();
    isHeld = holdsPosition[event] ?? isHeld;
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
        audience.loadMetadata(id, metadata(liveTimestamp));
        break;
    }
  }

  return { operations, followEvent };
}
