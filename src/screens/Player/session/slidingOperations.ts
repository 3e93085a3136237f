import { isAndroid } from 'src/platform/os';
import { SWRVE_VIDEO_PAUSED } from 'src/tracking/events/eventNames';
import { TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { EventName, NewRelicKPIKeys } from 'src/tracking/timing/timingNames';
import { nowInSeconds, type Player, type PlayerOperations } from './player';

/** Seeking by the user, with the skip buttons or with the slider. */
export function slidingOperations(player: Player) {
  return {
    onSkip(delta) {
      const { pausedByUser, playerPausedTimeStamp, playerCurrentTime, isStartOver } = player.state;
      if (isAndroid() && player.derived.isLive && !isStartOver && pausedByUser && playerPausedTimeStamp) {
        // The stream's window has moved on during the pause. Positions count from the start of the window, so the
        // paused picture now has a lower position. The start of a start-over stream doesn't move.
        const now = nowInSeconds();
        player.set({
          playerCurrentTime: Math.max(0, playerCurrentTime - (now - playerPausedTimeStamp)),
          playerPausedTimeStamp: now,
        });
      }
      player.skipping.handleSkip(delta);
    },

    onSlidingStart() {
      const { playerPausedTimeStamp, isPaused } = player.state;
      player.set({
        isSliderHeld: true,
        isPaused: player.derived.isCasting ? isPaused : true,
        playerPausedTimeStamp: playerPausedTimeStamp ?? nowInSeconds(),
      });
    },

    onSlidingValueChanged: () => player.skipping.setIsSeeking(true),

    onSlidingComplete(value) {
      player.set({ isSliderHeld: false });
      const { videoDuration, hasNextEpisode, nextEpisodeData } = player.state;
      const { isLive, isVodAsset, isCasting } = player.derived;
      const kpi = isVodAsset ? NewRelicKPIKeys.PLAY_VOD_SEEK_TO : undefined;
      TimeTrackingService.startTrackTime(EventName.SEEK_TO, undefined, kpi);
      const isAtEnd = !isLive && value >= videoDuration;
      if (isAtEnd && hasNextEpisode && nextEpisodeData) {
        player.playNextEpisode(nextEpisodeData, 'skippedToEnd');
        return;
      }
      if (isAtEnd) {
        if (isCasting) player.ports.cast.terminateSession();
        player.closePlayer(value);
        return;
      }
      player.skipping.handleSeekStart(value);
      player.updateStartOverAvailability(value);
      player.track(SWRVE_VIDEO_PAUSED, true);
    },
  } satisfies Partial<PlayerOperations>;
}
