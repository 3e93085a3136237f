import type { ButtonPosition } from 'src/components/player/overlayProps';
import type { Skipping } from 'src/components/player/seek/createSkipping';
import type { AudienceMeasurement } from 'src/platform/audience/types';
import type { PictureInPicture } from 'src/platform/pictureInPicture/types';
import type { VideoAdEvent, VideoFailure, VideoLoad, VideoProgress } from 'src/platform/video/types';
import type { ContentMetadata } from 'src/services/content/types';
import type { ClientStore } from 'src/store/core/store';
import type { PlaybackEvent } from 'src/tracking/events/eventNames';
import type { Track } from 'src/tracking/events/types';
import type { MediaTrack, TrackLists } from '../kit/tracks/types';
import type { DerivedState } from './derivedState';
import type { PlayerState } from './playerState';

/** The video on the screen. */
interface VideoPort {
  isThere(): boolean;
  seek(position: number, tolerance?: number): void;
}

/** Plays items on a cast receiver. */
interface CastPort {
  castItem(item: ContentMetadata, startSeconds: number): void;
  castLiveItem(item: ContentMetadata): void;
  /** Stops what this phone has sent to the receiver, but stays connected to it. */
  stopOwnMedia(): void;
  terminateSession(): void;
  /** Changes the player to the item that another phone has sent to the receiver. */
  openMultisenderCast(): void;
}

type Lookup<Arguments extends unknown[]> = (...details: Arguments) => Promise<string | undefined>;

interface PlayoutPort {
  getDRMLevel(): Promise<string | null>;
  getLivePsumUrl: Lookup<
    [channelId: string | undefined, type: 'DASH' | 'HLS', level?: string | null, startOver?: boolean, airingId?: string]
  >;
  getCatchupPsumUrl: Lookup<[airingId: string | undefined, type: 'DASH' | 'HLS', level?: string | null]>;
}

/**
 * The functions of the parts that have a state of their own: tracks, licences, stream reports and the next episode.
 * `connectKit` connects them with the player.
 */
export interface KitPort {
  /** Requests the licence settings of a stream. The video only opens the stream when they have arrived. */
  getDRM(streamId: string | undefined, url: string | undefined): void;
  onLoadData(tracks: TrackLists): void;
  onReceiverData(tracks: TrackLists, playingIds?: readonly number[]): void;
  onSelectAudioTrack(track: MediaTrack): void;
  onSelectTextTrack(track: MediaTrack): void;
  onNextItem(next: { isSameSeries: boolean }): void;
  onAdEvent(event: VideoAdEvent): void;
  closeConcurrencySession(): void;
  onDeviceLimitReset(): void;
}

export interface BookmarkRecord {
  currentPosition: number;
  assetId?: string;
  airingId?: string;
  sessionId: string;
  deviceId: string;
}

interface NavigationPort {
  /** False as soon as a link has opened another page, even while the player is still fading out. */
  isFocused(): boolean;
  canGoBack(): boolean;
  goBack(): void;
  /** Opens the start screen with the tabs. */
  openRoot(): void;
  replaceWithDetails(item: ContentMetadata): void;
  /** Whether the player was opened from a details page that shows this item. */
  cameFromDetails(item: ContentMetadata): boolean;
}

/** Everything outside the session that the player uses. */
export interface PlayerPorts {
  store: ClientStore;
  video: VideoPort;
  cast: CastPort;
  kit: KitPort;
  playout: PlayoutPort;
  pictureInPicture: PictureInPicture;
  audience: AudienceMeasurement;
  navigation: NavigationPort;
  /** A checkpoint is saved while the video plays on. */
  saveBookmark(bookmark: BookmarkRecord, isCheckpoint: boolean): void;
  track: Track;
  /** Reports to the statistics service which item has started to play. */
  reportView(): void;
  /** Turns the screen to landscape and hides the system's bars. `leaveFullScreen` undoes both. */
  enterFullScreen(): void;
  leaveFullScreen(): void;
  /** Reports an error in the player's own code. Only the reaction that failed is skipped, and the player continues. */
  reportInternalError(error: unknown): void;
}

/** Describes a stream that has loaded, in the video or on a receiver. */
type PlayerLoad = Partial<Omit<VideoLoad, keyof TrackLists>> & TrackLists;

/**
 * How the viewer got to the next episode: by choosing it, by watching the current one to its end, or by dragging the
 * slider to the end.
 */
export type NextEpisodeTrigger = 'chosen' | 'ranOut' | 'skippedToEnd';

/**
 * The operations that the parts of the player offer to each other and to the screen. Each is described where it is
 * implemented.
 */
export interface PlayerOperations {
  refreshLiveProgram(mustChange?: boolean): void;
  followSchedule(): void;
  /** Call this every second, also while the video is paused or blocked. */
  checkSchedule(): void;
  checkBlocks(): void;
  checkPlayableUrl(): boolean;
  checkPicture(position: number): void;

  requestStream(): void;
  loadStreamUrl(url: string | undefined, streamId: string | undefined, startOver?: boolean): void;
  buildSource(): void;
  cancelLookups(): void;
  onError(failure: VideoFailure): void;
  onRefreshTokenNeeded(): Promise<void>;
  onRetry(): void;
  reopenStream(): void;

  onLoadStart(): void;
  onLoad(load: PlayerLoad): void;
  onProgress(progress: Partial<VideoProgress>): void;
  onSeek(event: { currentTime: number }): void;
  onBuffer(isBuffering: boolean): void;
  onBandwidth(bitRate: number): void;
  onPlaybackRate(rate: number): void;
  onAudioSessionInterruption(): void;
  onResume(): void;
  onAd(event: VideoAdEvent): void;
  endAdBreak(): void;

  getPrePaddingInSec(): number;
  setUpLiveWindow(position: number): void;
  updateLiveWindow(): void;
  updateTimeshift(position: number): void;
  updateStartOverAvailability(position: number): void;
  onProgramChange(before: ContentMetadata | undefined): void;
  onStartOver(): void;
  onJumpToLive(): void;
  onSkip(deltaSeconds: number): void;
  onSlidingStart(): void;
  onSlidingValueChanged(value: number): void;
  onSlidingComplete(value: number): void;

  saveBookmarkAt(position?: number, isCheckpoint?: boolean): void;
  saveBookmarkIfNeeded(position?: number, isCheckpoint?: boolean): void;
  onPlayPause(skipCast?: boolean, silent?: boolean): void;
  onEnd(): void;
  onAppStateChange(): void;
  reloadFailedVideo(): void;
  onNetworkChange(): void;
  onPictureInPictureStatusChanged(event: { isActive: boolean; close?: boolean; isVideoGone?: boolean }): void;
  toggleSeasons(): void;
  onSubtitle(position: ButtonPosition): void;
  onCloseSubtitle(): void;
  onAudioTrackPress(track: MediaTrack): void;
  onTextTrackPress(track: MediaTrack): void;

  endCurrentItem(position?: number): void;
  prepareForNewSession(stopCast?: boolean): void;
  closePlayer(position?: number, afterClose?: () => void): void;
  onInfo(): void;
  onMiniEpgPress(): void;
  playNextEpisode(next: ContentMetadata, trigger: NextEpisodeTrigger): void;

  track(event: PlaybackEvent, silent?: boolean): void;
  trackPage(name: string | undefined): void;
  trackPosition(position: number, skipPlayReport?: boolean, reportOnly?: boolean): void;
  nielsenPlayReport(startSeconds: number): void;
  onLiveSeek(): void;
  restartNielsenContent(): void;
  trackViewed(): void;
  resetTracking(): void;
}

export interface Player extends PlayerOperations {
  readonly ports: PlayerPorts;
  readonly state: PlayerState;
  readonly derived: DerivedState;
  readonly skipping: Skipping;
  set(patch: Partial<PlayerState>): void;
  /** Runs `action` after a delay, unless the screen closes before. The returned function cancels it. */
  later(delayMs: number, action: () => void): () => void;
}

export const nowInSeconds = () => Date.now() / 1000;
