import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface UriSource {
  uri: string;
  /** The stream's format if the address doesn't end with it: "mpd" or "m3u8". */
  type?: string;
}

/** An address, or a file of the build as `require` returns it. */
export type VideoSource = number | string | UriSource;

export interface WidevineDrm {
  type: 'widevine';
  /** The user's access token, which the licence server requires. */
  sso: string;
  widevineLevel?: string;
  licenseServer: string;
}

export interface FairplayDrm {
  type: 'fairplay';
  certificateUrl: string;
  /** The address that `getLicense` uses. Without it, the component on iOS doesn't call `getLicense`. */
  licenseServer: string;
  /**
   * Resolves to a licence for the device's key request, or to undefined if the user has already been told why there is
   * none.
   */
  getLicense(spc: string, contentId: string, keyUrl: string): Promise<string | undefined>;
}

export type VideoDrm = WidevineDrm | FairplayDrm;

/** Times are in milliseconds. A player may buffer less than the maximum. */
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

/**
 * "system" leaves the choice to the player. For the other types, `value` is the index, title or language of a
 * `VideoTrack`.
 */
export interface TrackSelection {
  type: SelectedTrackType;
  value?: number | string;
}
export type SelectedTrackType = 'system' | 'disabled' | 'title' | 'language' | 'index';

/** All times are in seconds. In a live stream, they count from the start of the part in which the viewer can seek. */
export interface VideoLoad {
  currentTime: number;
  duration: number;
  /** The length for the audience measurement. */
  nielsenDuration: number;
  naturalSize: { width: number; height: number };
  audioTracks: VideoTrack[];
  textTracks: VideoTrack[];
}

export interface VideoProgress {
  currentTime: number;
  /** The position in the content, without the ads before it. */
  contentTime: number;
  playableDuration: number;
  seekableDuration: number;
}

/** Android and browsers set `errorCode`, and iOS sets `code`. */
export interface VideoFailure {
  error: { errorCode?: number | string; code?: number; localizedDescription?: string };
}

export interface VideoAd {
  /** The number of the ad in its break, starting at 0. */
  index?: number;
  position?: string;
  customaid?: string | number;
  /** Milliseconds. */
  duration?: number;
}

/**
 * Events for ads that are part of the video. At present, phones and browsers only send `marker`, from the markers in a
 * stream's manifest. The other events can only be simulated in a browser.
 */
export type VideoAdEvent =
  | { type: 'breakStart'; count: number }
  | { type: 'adStart'; ad: VideoAd }
  /** In seconds: the position in the current ad, and the time until the end of the break. */
  | { type: 'adProgress'; currentAdProgress: number; remainingTime: number }
  | { type: 'adEnd' }
  | { type: 'breakEnd' }
  | { type: 'marker'; scteStart: boolean };

/**
 * The small picture that shows a position of the stream while the viewer seeks. It is one tile of a sheet with many
 * pictures.
 */
export interface Thumbnail {
  /** The sheet's address. */
  sheet: string;
  /** The number of tiles on the sheet, and the position of this tile, starting at 0. */
  columns: number;
  rows: number;
  column: number;
  row: number;
  /** The tile's width divided by its height. */
  aspectRatio: number;
  nextSheet?: string;
}

export interface VideoHandle {
  /** With a tolerance (in milliseconds), iOS may stop at a picture nearby, which is faster. */
  seek(seconds: number, tolerance?: number): void;
  /**
   * Calls `onThumbnail` with the thumbnail at a position, or with undefined if the stream has none. This happens at
   * once, and again when the stream's manifest has been read. The first call starts to read the manifest. Each call
   * replaces the one before, whose `onThumbnail` isn't called any more.
   */
  preview(seconds: number, onThumbnail: (thumbnail: Thumbnail | undefined) => void): void;
}

/** `paddingBottom` keeps subtitles above anything that covers the lower edge of the view. */
export interface VideoTextStyle {
  paddingBottom?: number;
  opacity?: number;
}

export interface VideoViewProps {
  ref?: Ref<VideoHandle>;
  source: VideoSource;
  /** A new value opens the source again. */
  attempt?: number;
  style?: StyleProp<ViewStyle>;
  muted?: boolean;
  /**
   * For videos that never have sound: the video doesn't stop the sound of other apps, and isn't shown through AirPlay.
   */
  mixWithOthers?: boolean;
  paused?: boolean;
  repeats?: boolean;
  /** A picture's address, shown until the video starts. */
  poster?: string;
  /** The picture fills the view, and its edges are cut off if necessary. By default, the whole picture is visible. */
  cover?: boolean;
  playsInBackground?: boolean;
  allowsPictureInPicture?: boolean;
  drm?: VideoDrm;
  bufferConfig?: VideoBufferConfig;
  audioTrack?: TrackSelection;
  textTrack?: TrackSelection;
  textStyle?: VideoTextStyle;
  /** In bits per second. 0 means no limit. */
  maxBitRate?: number;
  /** Set this if viewers aren't allowed to skip ads. `onAd` then reports when an ad break begins and ends. */
  antiFFW?: boolean;
  onLoadStart?(): void;
  onLoad?(load: VideoLoad): void;
  /** Called once a second while the video plays. */
  onProgress?(progress: VideoProgress): void;
  onBuffer?(isBuffering: boolean): void;
  onSeek?(currentTime: number): void;
  /** Called with the measured speed of the connection, in bits per second. iOS doesn't report it. */
  onBandwidth?(bitRate: number): void;
  /** Called with the new rate, which is 0 while the video doesn't play. */
  onPlaybackRate?(rate: number): void;
  /**
   * Called when the video must pause: because of a phone call, unplugged headphones, the button of the
   * picture-in-picture window, or the pause key of a keyboard.
   */
  onAudioInterruption?(): void;
  /** Called when a browser continues the paused video by itself, for example because of the play key of a keyboard. */
  onResume?(): void;
  /**
   * Only for the picture-in-picture window on iOS. `close` is true if the viewer has closed it, and `isVideoGone` if it
   * has disappeared because this view was unmounted. For Android's window, use `pictureInPicture`.
   */
  onPictureInPicture?(change: { isActive: boolean; close: boolean; isVideoGone: boolean }): void;
  onAd?(event: VideoAdEvent): void;
  /**
   * Called when the video needs a new access token to continue. At present, this can only be simulated in a browser:
   * players report an error instead.
   */
  onRefreshTokenNeeded?(): void;
  onEnd?(): void;
  onError?(failure: VideoFailure): void;
}
