import { isAndroid } from 'src/platform/os';
import { PiPState } from 'src/services/playback/playerConstants';
import { adBreakReducer } from '../adCounter/adBreak';
import { createBingeWatching } from '../kit/bingeWatching/createBingeWatching';
import { createDRMSettings } from '../kit/drm/createDRMSettings';
import { createConcurrencyAccess } from '../kit/streamSession/createConcurrencyAccess';
import { createTracks } from '../kit/tracks/createTracks';
import type { KitPort, Player } from './player';
import { playerContentData } from './playerContentData';

/**
 * Connects the player with the parts that have a state of their own: tracks, licences, stream reports and the next
 * episode. It passes the player's changes to them, and writes their results into the player's state.
 */
export function connectKit(player: () => Player) {
  const tracks = createTracks({ onChange: (state) => player().set({ tracks: state }) });
  const drm = createDRMSettings({
    onChange: (DRM) => player().set({ DRM }),
    setErrorMessage: (errorMessage) => player().set({ errorMessage }),
  });
  const concurrency = createConcurrencyAccess({
    monitoringAttributes: () => ({
      ...player().state.newRelicBase,
      ...playerContentData(player().state, player().derived),
    }),
    setSessionId: (sessionId) => player().set({ sessionId }),
    setPlayerPaused: (isPaused) => player().set({ isPaused }),
    setReadyToPlay: (readyToPlay) => player().set({ readyToPlay }),
    setErrorMessage: (errorMessage) => player().set({ errorMessage }),
  });
  const unsubscribeFromReports = concurrency.subscribe(() => {
    const { isDeviceLimit, error } = concurrency.getState();
    player().set({ isDeviceLimit, concurrencyError: error });
  });

  const binge = createBingeWatching({
    read() {
      const { state, derived } = player();
      return { ...state, ...derived, videoItem: state.currentItem, isSeeking: state.seek.isSeeking };
    },
    onChange: (next) => player().set(next),
    setShowBingeWatching: (showBingeWatching) => player().set({ showBingeWatching }),
    setIsBingeDismissed: (isBingeDismissed) => player().set({ isBingeDismissed }),
    onCloseSubtitle: () => player().onCloseSubtitle(),
    saveBookmarkIfNeeded: () => player().saveBookmarkIfNeeded(),
    playNextEpisode: (next, isAutoplay) => player().playNextEpisode(next, isAutoplay ? 'ranOut' : 'chosen'),
  });

  const port: KitPort = {
    getDRM: (streamId, url) => void drm.getDRM(streamId, url),
    onLoadData: tracks.onLoadData,
    onReceiverData: tracks.onReceiverData,
    onSelectAudioTrack: tracks.onSelectAudioTrack,
    onSelectTextTrack: tracks.onSelectTextTrack,
    onNextItem: tracks.onNextItem,
    onAdEvent(event) {
      const { state, ports, set } = player();
      set({ adBreak: adBreakReducer(state.adBreak, event) });
      if (!isAndroid()) return;
      if (event.type === 'breakStart') ports.pictureInPicture.setIsAdPlaying(true);
      if (event.type === 'breakEnd') ports.pictureInPicture.setIsAdPlaying(false);
    },
    closeConcurrencySession: concurrency.closeConcurrencySession,
    onDeviceLimitReset: concurrency.onDeviceLimitReset,
  };

  return {
    port,
    binge,
    /** Call this after every change of the player's state. */
    update() {
      const { state, derived } = player();
      const { currentItem, liveProgram, readyToPlay, sessionId = '', isStartOver, pausedByUser, seek } = state;
      const { liveChannel, isLive, isCatchup, isVodAsset, timeshiftInMin } = derived;
      concurrency.update({
        videoItem: (isLive && liveProgram) || currentItem,
        liveChannel,
        readyToPlay,
        isCastConnected: derived.isCasting,
        sessionId,
        isLive,
        isCatchup,
        isStartOver,
        isVodAsset,
        timeshiftInMin,
        pausedByUser,
        seekedByUser: seek.isSeeking,
      });
      // Sends the heartbeat of the stream reports while the picture-in-picture window is open. Normally a timer does
      // this, but Android runs no timers then, so the video's progress events replace it. Without that window, they
      // must not send it: behind a locked screen, a paused channel also sends progress events, but must not be
      // reported.
      if (state.pipState === PiPState.OPEN) concurrency.sendHeartbeatIfDue();
      binge.update();
    },
    release() {
      unsubscribeFromReports();
      binge.release();
      tracks.release();
      drm.release();
      concurrency.release();
    },
  };
}
