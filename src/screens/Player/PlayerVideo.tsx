import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { useMaxBitRate } from 'src/components/playback/useMaxBitRate';
import { isIos } from 'src/platform/os';
import { type VideoDrm, type VideoHandle, VideoView } from 'src/platform/video';
import { bufferConfig, PiPState } from 'src/services/playback/playerConstants';
import type { Player } from './session/player';

const hasSettings = (DRM: object | undefined): DRM is VideoDrm => !!DRM && 'type' in DRM;

/**
 * The height of the title and the controls at the lower edge. While they are visible, subtitles are moved up by this
 * height.
 */
const CONTROLS_HEIGHT = 120;

/** The video itself. Its events go to the session, which decides what happens. */
export function PlayerVideo({ ref, player }: { ref: Ref<VideoHandle>; player: Player }) {
  const maxBitRate = useMaxBitRate();
  const { state, derived } = player;
  const { source, DRM, tracks, pipState } = state;

  // Whether a panel covers the subtitles: the list of episodes or the guide. These panels are transparent, so the
  // subtitles behind them are hidden. The picture-in-picture window shows no panels, so it keeps its subtitles.
  const isPanelUp = pipState !== PiPState.OPEN && (state.showSeasons || state.isMiniGuideUp);
  // The offer of the next episode replaces the controls, and leaves room for subtitles.
  const areControlsUp = state.isOverlayShown && !state.showBingeWatching;

  // The video can only open when its licence settings are known. Without a stream, nothing is rendered, so that the
  // last picture disappears at once.
  if (!source || !DRM) return null;
  return (
    <VideoView
      ref={ref}
      source={source}
      attempt={state.maxForceRetryNumber + state.daiRetryCount}
      drm={hasSettings(DRM) ? DRM : undefined}
      style={StyleSheet.absoluteFill}
      paused={state.isPaused || !state.isOnline || pipState === PiPState.CLOSE}
      bufferConfig={bufferConfig}
      allowsPictureInPicture={!derived.isPlayerUnavailable}
      audioTrack={tracks.formattedSelectedAudioTrack}
      textTrack={tracks.formattedSelectedTextTrack}
      textStyle={{ paddingBottom: areControlsUp ? CONTROLS_HEIGHT : 0, opacity: isPanelUp ? 0 : 1 }}
      antiFFW={derived.liveChannel?.antiFFW}
      maxBitRate={maxBitRate}
      onLoadStart={player.onLoadStart}
      onLoad={player.onLoad}
      onProgress={player.onProgress}
      onBuffer={player.onBuffer}
      onSeek={(currentTime) => player.onSeek({ currentTime })}
      onBandwidth={player.onBandwidth}
      onPlaybackRate={isIos() ? player.onPlaybackRate : undefined}
      onAudioInterruption={player.onAudioSessionInterruption}
      onResume={player.onResume}
      onPictureInPicture={player.onPictureInPictureStatusChanged}
      onAd={player.onAd}
      onRefreshTokenNeeded={player.onRefreshTokenNeeded}
      onEnd={player.onEnd}
      onError={player.onError}
    />
  );
}
