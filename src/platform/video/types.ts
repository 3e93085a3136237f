import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoAddress {
  uri: string;
  /** The stream's form where the address does not end in it: "mpd" or "m3u8". */
  type?: string;
  headers?: Record<string, string>;
}

/** A file of the build, as `require` gives it, or an address. */
export type VideoSource = number | string | VideoAddress;

export interface VideoDrm {
  type: 'widevine' | 'fairplay';
  licenseServer?: string;
  headers?: Record<string, string>;
  certificateUrl?: string;
  getLicense?(spc: string, contentId: string, keyAddress: string): Promise<string>;
}

export interface VideoTrack {
  index: number;
  title?: string;
  language?: string;
}

/** "system" leaves the choice to the player; an index is that of a `VideoTrack`. */
export interface TrackSelection {
  type: 'system' | 'disabled' | 'index';
  value?: number;
}

/** All times are in seconds; those of a live stream count from the start of what can be sought. */
export interface VideoLoad {
  currentTime: number;
  duration: number;
  naturalSize: { width: number; height: number };
  audioTracks: VideoTrack[];
  textTracks: VideoTrack[];
}

export interface VideoProgress {
  currentTime: number;
  playableDuration: number;
  seekableDuration: number;
}

/** Android, and a browser with it, fills `errorCode`; iOS fills `code`. */
export interface VideoFailure {
  error: { errorCode?: number | string; code?: number; localizedDescription?: string };
}

export interface VideoHandle {
  seek(seconds: number): void;
}

export interface VideoViewProps {
  ref?: Ref<VideoHandle>;
  source: VideoSource;
  style?: StyleProp<ViewStyle>;
  muted?: boolean;
  paused?: boolean;
  /** Fills the view and cuts what stands out, instead of showing the whole picture. */
  cover?: boolean;
  playsInBackground?: boolean;
  allowsPictureInPicture?: boolean;
  drm?: VideoDrm;
  audioTrack?: TrackSelection;
  textTrack?: TrackSelection;
  /** Bits a second; 0 for no limit. */
  maxBitRate?: number;
  onLoadStart?(): void;
  onLoad?(load: VideoLoad): void;
  /** Once a second while the video plays. */
  onProgress?(progress: VideoProgress): void;
  onBuffer?(isBuffering: boolean): void;
  onSeek?(currentTime: number): void;
  onBandwidth?(bitRate: number): void;
  onPictureInPicture?(isActive: boolean): void;
  onEnd?(): void;
  onError?(failure: VideoFailure): void;
}
