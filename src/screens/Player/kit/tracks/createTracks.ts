import type { TrackSelection } from 'src/platform/video/types';
import { debounce } from 'src/services/time/debounce';
import { store } from 'src/store/core/store';
import {
  selectAudioLanguage,
  selectLanguage,
  selectSubtitlesLanguage,
  selectUserAudioDescription,
  selectUserSelectedHOH,
} from 'src/store/user/selectors';
import { type ChosenTracks, chooseTracks } from './chooseTracks';
import { formattingByType } from './formattingByType';
import { playingTracks } from './playingTracks';
import type { MediaTrack, TrackLists, TrackPreferences } from './types';

/**
 * A chosen track is only applied when no other one has been chosen for this long, because each change interrupts the
 * video for a moment.
 */
export const TRACKS_DEBOUNCE_MS = 700;

export interface TracksState {
  audioTracks: readonly MediaTrack[];
  textTracks: readonly MediaTrack[];
  selectedAudioTrack?: MediaTrack;
  selectedTextTrack?: MediaTrack;
  formattedSelectedAudioTrack: TrackSelection;
  formattedSelectedTextTrack: TrackSelection;
}

export const initialTracksState: TracksState = {
  audioTracks: [],
  textTracks: [],
  formattedSelectedAudioTrack: { type: 'system' },
  formattedSelectedTextTrack: { type: 'system' },
};

function storedPreferences(): TrackPreferences {
  const state = store.getState();
  return {
    appLanguage: selectLanguage(state),
    audioLanguage: selectAudioLanguage(state),
    subtitlesLanguage: selectSubtitlesLanguage(state),
    wantsHardOfHearing: selectUserSelectedHOH(state),
    wantsAudioDescription: selectUserAudioDescription(state),
  };
}

/**
 * Manages the audio and subtitle tracks of a player. The user's choice stays while the player is open, even for other
 * streams.
 */
export function createTracks({ onChange }: { onChange(state: TracksState): void }) {
  let state = initialTracksState;
  // Kept apart from the state, which also contains what was selected by default. If a channel only has Swedish sound,
  // that is no reason to play the next one in Swedish.
  let chosen: ChosenTracks = {};
  /** The same for a cast receiver, where somebody else may have chosen other tracks. */
  let chosenOnReceiver: ChosenTracks = {};
  /** What this phone would play of the current stream. A receiver can play other tracks. */
  let preferred: ChosenTracks = {};
  const change = (patch: Partial<TracksState>) => {
    state = { ...state, ...patch };
    onChange(state);
  };

  // `showTracks` and the menu call the same debounced functions. If the user chooses a track while the default one is
  // still waiting, only the user's choice is applied.
  const applyAudioTrack = debounce(
    (track?: MediaTrack) => change({ formattedSelectedAudioTrack: formattingByType(track) }),
    TRACKS_DEBOUNCE_MS,
  );
  const applyTextTrack = debounce(
    (track?: MediaTrack) => change({ formattedSelectedTextTrack: formattingByType(track) }),
    TRACKS_DEBOUNCE_MS,
  );
  /** The menu shows a selected track at once. Only the video waits. */
  function selectAudioTrack(selectedAudioTrack?: MediaTrack) {
    change({ selectedAudioTrack });
    applyAudioTrack(selectedAudioTrack);
  }
  function selectTextTrack(selectedTextTrack?: MediaTrack) {
    change({ selectedTextTrack });
    applyTextTrack(selectedTextTrack);
  }

  /** `playingIds` are the tracks that a receiver plays, whatever the user's languages are. */
  function showTracks(loaded: TrackLists, earlierChoice: ChosenTracks, playingIds?: readonly number[]) {
    const { audioTracks, textTracks, audioTrack, textTrack } = chooseTracks(
      loaded,
      storedPreferences(),
      earlierChoice,
      playingIds,
    );
    preferred = { audioTrack, textTrack };
    const playing = playingIds && playingTracks({ audioTracks, textTracks }, playingIds);
    change({ audioTracks, textTracks });
    // Some receivers only report the subtitles that they play, but not the audio.
    selectAudioTrack(playing?.selectedAudioTrack ?? audioTrack);
    selectTextTrack(playing?.selectedTextTrack ?? textTrack);
  }

  return {
    getState: () => state,
    /** Call this when the video has loaded a stream. What was chosen on a receiver doesn't apply here. */
    onLoadData(loaded: TrackLists) {
      chosenOnReceiver = chosen;
      showTracks(loaded, chosen);
    },
    /** Call this when a receiver has reported its tracks. Without `playingIds`, the user's languages are selected. */
    onReceiverData: (loaded: TrackLists, playingIds?: readonly number[]) =>
      showTracks(loaded, chosenOnReceiver, playingIds),
    onSelectAudioTrack(audioTrack: MediaTrack) {
      chosen = { ...chosen, audioTrack };
      chosenOnReceiver = { ...chosenOnReceiver, audioTrack };
      selectAudioTrack(audioTrack);
    },
    onSelectTextTrack(textTrack: MediaTrack) {
      chosen = { ...chosen, textTrack };
      chosenOnReceiver = { ...chosenOnReceiver, textTrack };
      selectTextTrack(textTrack);
    },
    /**
     * Call this before the next item is sent to a receiver. An episode of the same series continues with what somebody
     * has chosen there. Tracks that this phone would play anyway are no such choice: perhaps the stream had no better
     * ones.
     */
    onNextItem({ isSameSeries }: { isSameSeries: boolean }) {
      if (!isSameSeries) {
        chosenOnReceiver = chosen;
        return;
      }
      const { textTracks, selectedAudioTrack: audioTrack, selectedTextTrack: textTrack } = state;
      const hasSubtitles = textTracks.length > 1;
      if (audioTrack !== preferred.audioTrack) chosenOnReceiver = { ...chosenOnReceiver, audioTrack };
      if (hasSubtitles && textTrack !== preferred.textTrack) chosenOnReceiver = { ...chosenOnReceiver, textTrack };
    },
    release() {
      applyAudioTrack.cancel();
      applyTextTrack.cancel();
    },
  };
}

export type Tracks = ReturnType<typeof createTracks>;
