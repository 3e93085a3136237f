import type { CastTrack } from 'src/platform/cast/types';
import type { VideoTrack } from 'src/platform/video/types';

/** What shows no subtitles: the first entry of the subtitle list. */
export interface NoSubtitles {
  type: 'disabled';
  title: string;
}

/** Leaves the subtitles to the video component. */
export interface SystemChoice {
  type: 'system';
}

/** An entry of the menus: the video component's tracks carry an `index`, a cast receiver's an `id`. */
export type MediaTrack = Partial<VideoTrack> & Partial<Omit<CastTrack, 'type'>> & { type?: string | null };

export interface TrackLists {
  audioTracks?: readonly MediaTrack[];
  textTracks?: readonly MediaTrack[];
}

/** What the user has set in the settings, or last chosen in the player. */
export interface TrackPreferences {
  appLanguage: string;
  audioLanguage?: string;
  /** "off" for no subtitles. */
  subtitlesLanguage?: string;
  wantsHardOfHearing: boolean;
  wantsAudioDescription: boolean;
}
