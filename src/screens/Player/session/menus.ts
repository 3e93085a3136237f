import { NO_SUBTITLES } from 'src/components/playerKit/tracks/chooseTracks';
import { receiverTrackIds } from 'src/components/playerKit/tracks/receiverTrackIds';
import { LANGUAGES_CAST } from 'src/services/locale/localeConstants';
import { PLAYER_EPISODE_LIST } from 'src/services/playback/playerConstants';
import { setAudioLanguage, setSubtitlesLanguage } from 'src/store/user/actions';
import { selectSubtitlesLanguage } from 'src/store/user/selectors';
import type { Player, PlayerOperations } from './player';

type MenuOperations = Pick<
  PlayerOperations,
  'toggleSeasons' | 'onSubtitle' | 'onCloseSubtitle' | 'onAudioTrackPress' | 'onTextTrackPress'
>;

/** Some receivers write a language with three letters. The settings and the next film on the phone know it by two. */
const shortCode = (language: string) => LANGUAGES_CAST.find(({ id }) => id === language)?.shortId ?? language;

/** The episodes, and the sounds and subtitles to choose from. */
export function menuOperations(player: Player): MenuOperations {
  const { kit, store } = player.ports;
  let hasPaused = false;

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
      sendTracks(player, { selectedAudioTrack: track });
      kit.onSelectAudioTrack(track);
      if (track.language) store.dispatch(setAudioLanguage(shortCode(track.language)));
    },

    onTextTrackPress(track) {
      sendTracks(player, { selectedTextTrack: track });
      kit.onSelectTextTrack(track);
      store.dispatch(setSubtitlesLanguage(shortCode(track.language ?? 'off')));
    },
  };
}

/** What the user hears and reads here, on the receiver, too. `chosen` has yet to be taken in here. */
export function sendTracks(player: Player, chosen: Partial<Player['state']['tracks']> = {}) {
  const { tracks, castClient } = player.state;
  if (!player.facts.isCasting) return;
  const language = selectSubtitlesLanguage(player.ports.store.getState());
  const ids = receiverTrackIds({
    ...tracks,
    selectedTextTrack: tracks.selectedTextTrack ?? (language === 'off' ? NO_SUBTITLES : { language }),
    ...chosen,
  });
  if (ids) void castClient?.setActiveTrackIds(ids).catch(() => {});
}
