import type { CastTrack } from 'src/platform/cast/types';
import type { VideoTrack } from 'src/platform/video/types';

/** The first entry in the list of subtitles, which turns them off. */
export interface NoSubtitles {
  type: 'disabled';
  title: string;
}

/** Lets the video component choose the subtitles. */
export interface SystemChoice {
  type: 'system';
}

/** An entry in the menu. Tracks of the video component have an `index`, tracks of a cast receiver an `id`. */
export type MediaTrack = Partial<VideoTrack> & Partial<Omit<CastTrack, 'type'>> & { type?: string | null };

export interface TrackLists {
  audioTracks?: readonly MediaTrack[];
  textTracks?: readonly MediaTrack[];
}

/** What the user has chosen in the settings, or last in the player. */
export interface TrackPreferences {
  appLanguage: string;
  audioLanguage?: string;
  /** "off" means no subtitles. */
  subtitlesLanguage?: string;
  wantsHardOfHearing: boolean;
  wantsAudioDescription: boolean;
}
