import type { ButtonPosition } from 'src/components/player/overlayProps';
import type { Skipping } from 'src/components/player/seek/createSkipping';
import type { MediaTrack, TrackLists } from 'src/components/playerKit/tracks/types';
import type { AudienceMeasurement } from 'src/platform/audience/types';
import type { PictureInPicture } from 'src/platform/pictureInPicture/types';
import type { VideoAdEvent, VideoFailure, VideoLoad, VideoProgress } from 'src/platform/video/types';
import type { ContentMetadata } from 'src/services/content/types';
import type { ClientStore } from 'src/store/core/store';
import type { Track } from 'src/tracking/events/types';
import type { PlayerFacts } from './playerFacts';
import type { PlayerState } from './playerState';

/** The video on the screen. */
interface VideoPort {
  isThere(): boolean;
  seek(position: number, tolerance?: number): void;
}

/** Hands what plays to a cast receiver. */
interface CastPort {
  castItem(item: ContentMetadata, startSeconds: number): void;
  castLiveItem(item: ContentMetadata): void;
  /** Ends what the receiver plays, not the session with it. */
  withdraw(): void;
  terminateSession(): void;
  /** Plays here what another sender has put on the receiver. */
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

/** The parts that keep a state of their own beside the player's. */
export interface KitPort {
  /** Prepares the licence of a stream. Until it is known, the video waits. */
  getDRM(streamId: string | undefined, url: string | undefined): void;
  onLoadData(tracks: TrackLists): void;
  onSelectAudioTrack(track: MediaTrack): void;
  onSelectTextTrack(track: MediaTrack): void;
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
  /** No longer once a link has led away, while the screen still fades. */
  isFocused(): boolean;
  canGoBack(): boolean;
  goBack(): void;
  /** The tabs. */
  openRoot(): void;
  replaceWithDetails(item: ContentMetadata): void;
  cameFromDetails(): boolean;
}

/** Everything outside that the player acts on. */
export interface PlayerPorts {
  store: ClientStore;
  video: VideoPort;
  cast: CastPort;
  kit: KitPort;
  playout: PlayoutPort;
  pictureInPicture: PictureInPicture;
  audience: AudienceMeasurement;
  navigation: NavigationPort;
  saveBookmark(bookmark: BookmarkRecord): void;
  track: Track;
  /** Tells the statistics service of what has begun to play. */
  reportView(): void;
  /** Landscape and without the system's bars, or as everywhere else. */
  enterFullScreen(): void;
  leaveFullScreen(): void;
  /** A mistake in the player itself: what it concerned stays undone, and all else goes on. */
  reportMistake(error: unknown): void;
}

/** A stream has loaded, in the video or on a receiver. */
type PlayerLoad = Partial<Omit<VideoLoad, keyof TrackLists>> & TrackLists;

/** A viewer takes the offer or presses its button, lets the episode run out, or moves the slider to its end. */
export type WayToNextEpisode = 'chosen' | 'ranOut' | 'skippedToEnd';

/** What the parts of the player do for each other and for the screen. Each is described where it is made. */
export interface PlayerOperations {
  refreshLiveProgram(): void;
  checkBlocks(): void;
  checkPlayableUrl(): boolean;

  requestStream(): void;
  loadStreamUrl(url: string | undefined, streamId: string | undefined, startOver?: boolean): void;
  buildSource(): void;
  cancelLookups(): void;
  onError(failure: VideoFailure): void;
  onRefreshTokenNeeded(): Promise<void>;
  onRetry(): void;

  onLoadStart(): void;
  onLoad(load: PlayerLoad): void;
  onProgress(progress: Partial<VideoProgress>): void;
  onSeek(event: { currentTime: number }): void;
  onBuffer(isBuffering: boolean): void;
  onBandwidth(bitRate: number): void;
  onPlaybackRate(rate: number): void;
  onAudioSessionInterruption(): void;
  onAd(event: VideoAdEvent): void;
  endAdBreak(): void;

  getPrePaddingInSec(): number;
  setUpLiveWindow(position: number): void;
  updateLiveWindow(): void;
  updateTimeshift(position: number): void;
  updateStartOverAvailability(position: number): void;
  followProgramChange(before: ContentMetadata | undefined): void;
  onStartOver(): void;
  onJumpToLive(): void;
  onSkip(deltaSeconds: number): void;
  onSlidingStart(): void;
  onSlidingValueChanged(value: number): void;
  onSlidingComplete(value: number): void;

  saveBookmark(position?: number): void;
  keepPlace(position?: number): void;
  onPlayPause(skipCast?: boolean, silent?: boolean): void;
  onEnd(): void;
  followAppState(): void;
  followNetwork(): void;
  onPictureInPictureStatusChanged(event: { isActive: boolean; close?: boolean }): void;
  toggleSeasons(): void;
  onSubtitle(position: ButtonPosition): void;
  onCloseSubtitle(): void;
  onAudioTrackPress(track: MediaTrack): void;
  onTextTrackPress(track: MediaTrack): void;

  takeLeave(position?: number): void;
  prepareForNewSession(stopCast?: boolean): void;
  closePlayer(position?: number, afterClose?: () => void): void;
  onInfo(): void;
  onMiniEpgPress(): void;
  handlePressPlayItem(): void;
  playNextEpisode(next: ContentMetadata, way: WayToNextEpisode): void;

  track(event: string, silent?: boolean): void;
  trackPage(name: string | undefined): void;
  trackPosition(position: number, skipPlayReport?: boolean, reportOnly?: boolean): void;
  nielsenPlayReport(startSeconds: number): void;
  setLiveTimestamp(epochSeconds: number): void;
  restartNielsenContent(): void;
  trackViewed(): void;
  resetTracking(): void;
}

export interface Player extends PlayerOperations {
  readonly ports: PlayerPorts;
  readonly state: PlayerState;
  readonly facts: PlayerFacts;
  readonly skipping: Skipping;
  set(patch: Partial<PlayerState>): void;
  /** A timer that ends with the screen. */
  later(delayMs: number, action: () => void): () => void;
}

export const nowInSeconds = () => Date.now() / 1000;
