import type { MediaTrack } from 'src/components/playerKit/tracks/types';
import { PLAYER_EPISODE_LIST } from 'src/services/playback/playerConstants';
import { setAudioLanguage, setSubtitlesLanguage } from 'src/store/user/actions';
import type { Player, PlayerOperations } from './player';

type MenuOperations = Pick<
  PlayerOperations,
  'toggleSeasons' | 'onSubtitle' | 'onCloseSubtitle' | 'onAudioTrackPress' | 'onTextTrackPress'
>;

/** The episodes, and the sounds and subtitles to choose from. */
export function menuOperations(player: Player): MenuOperations {
  const { kit, store } = player.ports;
  let hasPaused = false;

  function setReceiverTracks(...tracks: (MediaTrack | undefined)[]) {
    const ids = tracks.flatMap((track) => track?.id ?? []);
    if (player.facts.isCasting) void player.state.castClient?.setActiveTrackIds(ids).catch(() => {});
  }

  return {
    /** The episodes lie over the picture: a playing video waits for them. */
    toggleSeasons() {
      const { showSeasons, pausedByUser, isPaused } = player.state;
      player.set({ showSeasons: !showSeasons });
      if (!showSeasons) player.trackPage(PLAYER_EPISODE_LIST);
      // A connection that came back has it play already.
      if (showSeasons ? hasPaused && isPaused : !pausedByUser) player.onPlayPause();
      hasPaused = !showSeasons && !pausedByUser;
    },

    onSubtitle: (subtitleButtonPosition) => player.set({ subtitleButtonPosition, isVisible: true }),

    onCloseSubtitle() {
      if (player.state.isVisible) player.set({ isVisible: false });
      if (player.facts.isCasting) player.set({ isOverlayShown: true });
    },

    onAudioTrackPress(track) {
      setReceiverTracks(track, player.state.tracks.selectedTextTrack);
      kit.onSelectAudioTrack(track);
      if (track.language) store.dispatch(setAudioLanguage(track.language));
    },

    onTextTrackPress(track) {
      if (track.id !== undefined) setReceiverTracks(player.state.tracks.selectedAudioTrack, track);
      kit.onSelectTextTrack(track);
      store.dispatch(setSubtitlesLanguage(track.language ?? 'off'));
    },
  };
}

/** What the user hears and reads here, on the receiver, too. */
export function sendChosenTracks(player: Player) {
  const { tracks, castClient } = player.state;
  if (!player.facts.isCasting) return;
  const ids = [tracks.selectedAudioTrack, tracks.selectedTextTrack].flatMap((track) => track?.id ?? []);
  if (ids.length) void castClient?.setActiveTrackIds(ids).catch(() => {});
}
