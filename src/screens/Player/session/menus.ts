import { LANGUAGES_CAST } from 'src/services/locale/localeConstants';
import { PLAYER_EPISODE_LIST } from 'src/services/playback/playerConstants';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { setAudioLanguage, setSubtitlesLanguage } from 'src/store/user/actions';
import { selectLanguage, selectSubtitlesLanguage } from 'src/store/user/selectors';
import { NO_SUBTITLES } from '../kit/tracks/chooseTracks';
import type { MediaTrack } from '../kit/tracks/types';
import type { Player, PlayerOperations } from './player';
import { sendTracks } from './receiverTracks';

/**
 * Returns the language code with two letters, as in the user's settings. Some receivers use codes with three letters.
 */
const shortCode = (language: string) => LANGUAGES_CAST.find(({ id }) => id === language)?.shortId ?? language;

/**
 * Returns the language in which the next film gets its subtitles. Subtitles without a language leave it as it is, but
 * must not leave subtitles off.
 */
function languageOfSubtitles({ type, language }: MediaTrack, state: StoreState) {
  if (type === NO_SUBTITLES.type) return 'off';
  if (language) return shortCode(language);
  const stored = selectSubtitlesLanguage(state);
  return stored === 'off' ? selectLanguage(state) : stored;
}

/** The list of episodes, and the menu for audio and subtitles. */
export function menuOperations(player: Player) {
  const { kit, store } = player.ports;
  let hasPaused = false;
  const activeProfile = () => selectActiveProfile(store.getState());

  return {
    /** Opens or closes the list of episodes. It covers the picture, so a playing video pauses until the list closes. */
    toggleSeasons() {
      const { showSeasons, pausedByUser, isPaused } = player.state;
      player.set({ showSeasons: !showSeasons });
      if (!showSeasons) player.trackPage(PLAYER_EPISODE_LIST);
      // When the list closes, the video resumes if the list has paused it. `isPaused` is checked as well, because the
      // video already plays again if the connection was lost and came back in the meantime.
      if (showSeasons ? hasPaused && isPaused : !pausedByUser) player.onPlayPause();
      hasPaused = !showSeasons && !pausedByUser;
    },

    onSubtitle: (subtitleButtonPosition) => player.set({ subtitleButtonPosition, isVisible: true }),

    onCloseSubtitle() {
      if (player.state.isVisible) player.set({ isVisible: false });
      if (player.derived.isCasting) player.set({ isOverlayShown: true });
    },

    onAudioTrackPress(track) {
      kit.onSelectAudioTrack(track);
      void sendTracks(player);
      if (track.language) store.dispatch(setAudioLanguage(shortCode(track.language), activeProfile()));
    },

    onTextTrackPress(track) {
      kit.onSelectTextTrack(track);
      void sendTracks(player);
      store.dispatch(setSubtitlesLanguage(languageOfSubtitles(track, store.getState()), activeProfile()));
    },
  } satisfies Partial<PlayerOperations>;
}
