import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoAddress {
  uri: string;
  /** The stream's form where the address does not end in it: "mpd" or "m3u8". */
  type?: string;
}

/** A file of the build, as `require` gives it, or an address. */
export type VideoSource = number | string | VideoAddress;

export interface WidevineDrm {
  type: 'widevine';
  /** The user's access token, which the licence server asks for. */
  sso: string;
  widevineLevel?: string;
  licenseServer: string;
}

export interface FairplayDrm {
  type: 'fairplay';
  certificateUrl: string;
  /** Where `getLicense` asks. iOS's component doesn't call it without knowing that. */
  licenseServer: string;
  /** Answers the device's key request with a licence, or with none where the user has been told why. */
  getLicense(spc: string, contentId: string, keyAddress: string): Promise<string | undefined>;
}

export type VideoDrm = WidevineDrm | FairplayDrm;

/** In milliseconds, except that an engine may keep less than the most. */
export interface VideoBufferConfig {
  minBufferMs: number;
  maxBufferMs: number;
  bufferForPlaybackMs: number;
  bufferForPlaybackAfterRebufferMs: number;
}

export interface VideoTrack {
  index: number;
  title?: string;
  language?: string;
  type?: string | null;
}

/** "system" leaves the choice to the player; the value is a `VideoTrack`'s index, title or language, as the type says. */
export interface TrackSelection {
  type: SelectedTrackType;
  value?: number | string;
}
export type SelectedTrackType = 'system' | 'disabled' | 'title' | 'language' | 'index';

/** All times are in seconds; those of a live stream count from the start of what can be sought. */
export interface VideoLoad {
  currentTime: number;
  duration: number;
  /** The length that audience measurement counts by. */
  nielsenDuration: number;
  naturalSize: { width: number; height: number };
  audioTracks: VideoTrack[];
  textTracks: VideoTrack[];
}

export interface VideoProgress {
  currentTime: number;
  /** Where the content stands, without the ads before it. */
  contentTime: number;
  playableDuration: number;
  seekableDuration: number;
}

/** Android, and a browser with it, fills `errorCode`; iOS fills `code`. */
export interface VideoFailure {
  error: { errorCode?: number | string; code?: number; localizedDescription?: string };
}

export interface VideoAd {
  /** From 0, within its break. */
  index?: number;
  position?: string;
  customaid?: string | number;
  /** Milliseconds. */
  duration?: number;
}

/**
 * Ads that the video carries itself. Today's components know only the markers of a stream's manifest: the others come from
 * a browser's page, for trials.
 */
export type VideoAdEvent =
  | { type: 'breakStart'; count: number }
  | { type: 'adStart'; ad: VideoAd }
  /** Seconds: how far the running ad is, and how much of its break is left. */
  | { type: 'adProgress'; currentAdProgress: number; remainingTime: number }
  | { type: 'adEnd' }
  | { type: 'breakEnd' }
  | { type: 'marker'; scteStart: boolean };

/** A small picture of one place in the stream: a tile of a sheet that holds many. */
export interface PreviewTile {
  /** The sheet's address. */
  sheet: string;
  /** How many tiles lie on the sheet, and which of them this is, from 0. */
  columns: number;
  rows: number;
  column: number;
  row: number;
  /** The tile's width by its height. */
  aspectRatio: number;
  nextSheet?: string;
}

export interface VideoHandle {
  /** The tolerance, in milliseconds, lets iOS stop at a picture nearby, which is faster. */
  seek(seconds: number, tolerance?: number): void;
  /**
   * Tells the small picture of a place, or nothing where the stream has none: at once, and again when more is known. The
   * first call has the stream's manifest read, and each call ends the one before.
   */
  preview(seconds: number, tell: (tile: PreviewTile | undefined) => void): void;
}

/** `paddingBottom` keeps subtitles clear of what lies over the lower edge of the view. */
export interface VideoTextStyle {
  paddingBottom?: number;
  opacity?: number;
}

export interface VideoViewProps {
  ref?: Ref<VideoHandle>;
  source: VideoSource;
  /** A change opens the source afresh. */
  attempt?: number;
  style?: StyleProp<ViewStyle>;
  muted?: boolean;
  /** What the viewer listens to goes on, and no television is taken: for a video that never has a sound of its own. */
  letsMusicPlay?: boolean;
  paused?: boolean;
  repeats?: boolean;
  /** A picture's address, shown until the video starts. */
  poster?: string;
  /** Fills the view and cuts what stands out, instead of showing the whole picture. */
  cover?: boolean;
  playsInBackground?: boolean;
  allowsPictureInPicture?: boolean;
  drm?: VideoDrm;
  bufferConfig?: VideoBufferConfig;
  audioTrack?: TrackSelection;
  textTrack?: TrackSelection;
  textStyle?: VideoTextStyle;
  /** Bits a second; 0 for no limit. */
  maxBitRate?: number;
  /** The ads may not be skipped: `onAd` tells the markers of where they begin and end. */
  antiFFW?: boolean;
  onLoadStart?(): void;
  onLoad?(load: VideoLoad): void;
  /** Once a second while the video plays. */
  onProgress?(progress: VideoProgress): void;
  onBuffer?(isBuffering: boolean): void;
  onSeek?(currentTime: number): void;
  /** Bits a second. */
  onBandwidth?(bitRate: number): void;
  /** 0 while the video stands. */
  onPlaybackRate?(rate: number): void;
  /** The video is to stand: for a call, for headphones that were pulled out, or by the small window's button. */
  onAudioInterruption?(): void;
  /** iOS's small window; `close` where the viewer has closed it. Android's is heard by `pictureInPicture`. */
  onPictureInPicture?(change: { isActive: boolean; close: boolean }): void;
  onAd?(event: VideoAdEvent): void;
  /** The video goes on only with a new access token. Today's components end with a failure instead. */
  onRefreshTokenNeeded?(): void;
  onEnd?(): void;
  onError?(failure: VideoFailure): void;
}
