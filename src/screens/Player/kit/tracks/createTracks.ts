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
  /** What this phone would play of the current stream. A receiver can play other tracks. */
  let preferred: ChosenTracks = {};
  const change = (patch: Partial<TracksState>) => {
    state = { ...state, ...patch };
    onChange(state);
  };

  // `onLoadData` and the menu call the same debounced functions. If the user chooses a track while the default one is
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

  return {
    getState: () => state,
    /**
     * Call this when a stream has loaded, here or on a cast receiver. `keptTrackIds` are the tracks that the receiver
     * keeps, whatever the user's languages are.
     */
    onLoadData(loaded: TrackLists, keptTrackIds: readonly number[] = []) {
      const { audioTracks, textTracks, audioTrack, textTrack } = chooseTracks(loaded, storedPreferences(), chosen);
      preferred = { audioTrack, textTrack };
      const kept = keptTrackIds.length ? playingTracks({ audioTracks, textTracks }, keptTrackIds) : undefined;
      selectAudioTrack(kept?.selectedAudioTrack ?? audioTrack);
      selectTextTrack(kept?.selectedTextTrack ?? textTrack);
      change({ audioTracks, textTracks });
    },
    onSelectAudioTrack(audioTrack: MediaTrack) {
      chosen = { ...chosen, audioTrack };
      selectAudioTrack(audioTrack);
    },
    onSelectTextTrack(textTrack: MediaTrack) {
      chosen = { ...chosen, textTrack };
      selectTextTrack(textTrack);
    },
    /**
     * Makes the next streams continue with what somebody has chosen on the receiver, as if the user had chosen it here.
     * Tracks that this phone would play anyway are no such choice: perhaps the stream had no better ones.
     */
    continueReceiverChoice() {
      const { textTracks, selectedAudioTrack: audioTrack, selectedTextTrack: textTrack } = state;
      const hasSubtitles = textTracks.length > 1;
      if (audioTrack !== preferred.audioTrack) chosen = { ...chosen, audioTrack };
      if (hasSubtitles && textTrack !== preferred.textTrack) chosen = { ...chosen, textTrack };
    },
    release() {
      applyAudioTrack.cancel();
      applyTextTrack.cancel();
    },
  };
}

export type Tracks = ReturnType<typeof createTracks>;
