import type { ButtonPosition } from 'src/components/player/overlayProps';
import { initialSkipState, type SkipState } from 'src/components/player/seek/skipRules';
import type { AppStateName } from 'src/platform/appState';
import type { CastSession, RemoteMediaClient } from 'src/platform/cast';
import type { ContentMetadata } from 'src/services/content/types';
import type { PlayerError, PlayerErrorRecord } from 'src/services/errors/playerErrors';
import type { PiPState } from 'src/services/playback/playerConstants';
import type { PlayerItemConfig } from 'src/store/player/types';
import { type AdBreak, noAdBreak } from '../adCounter/adBreak';
import type { DRMSettings } from '../kit/drm/createDRMSettings';
import type { ReportFailure } from '../kit/streamSession/reportFailure';
import { initialTracksState, type TracksState } from '../kit/tracks/createTracks';
import type { ReceiverClock } from './receiverClock';

/** The stream that the video element opens. */
interface VideoSourceRecord {
  uri: string;
  type?: string;
  headers?: Record<string, string>;
}

/** The running ad, in the format of the audience measurement. */
export interface AdItem {
  type?: string;
  assetid: string;
  adidx: string;
  length: string;
  isprogrammatic: 'no';
  isthirdpartyad: 'no';
}

/**
 * The part of the state that comes from the device, from the cast receiver, and from the parts that `connectKit`
 * connects.
 */
interface PlayerEnvironment {
  appState: AppStateName;
  isOnline: boolean;
  hasAirPlay: boolean;

  castSession?: CastSession;
  castClient?: RemoteMediaClient;
  /** Also true while the state of the connection isn't known yet. */
  isCastConnected: boolean;
  /** Needed to convert the receiver's positions into the player's. Only set while a receiver plays live television. */
  receiverClock?: ReceiverClock;
  /**
   * True while the receiver plays the current item. False until it has begun, because it may still play another item
   * then.
   */
  isOnReceiver: boolean;
  /** When the receiver got the current item, or last reported its position. */
  receiverHeardAt?: number;
  castError?: PlayerErrorRecord & { shouldDisplay?: boolean };

  seek: SkipState;
  adBreak: AdBreak;
  hasNextEpisode: boolean;
  nextEpisodeData?: ContentMetadata;
  tracks: TracksState;
  /** The ids of the tracks that this phone has sent to the receiver, until the receiver has answered. */
  sentTrackIds?: readonly number[];
  /** Identifies the media that the receiver plays, as soon as somebody can have chosen its tracks. */
  receiverSessionId?: unknown;
  /** How the video gets the stream's licence. The video isn't opened while this is undefined. */
  DRM: DRMSettings;
  /** True while the account uses too many streams or devices. Nothing plays then. */
  isDeviceLimit: boolean;
  concurrencyError?: ReportFailure;
  /** Attributes that are added to every error record. */
  newRelicBase: Readonly<Record<string, unknown>>;
}

/**
 * Everything that the player remembers while its screen is open. All times are in seconds. Positions count from the
 * start of the stream, or for live television from the start of the window in which the user can seek. Points in time
 * count from the epoch.
 */
export interface PlayerState extends PlayerEnvironment {
  /** The item that plays. A channel is replaced by its current programme as soon as that is known. */
  currentItem?: ContentMetadata;
  /**
   * The store's entry for the current item. The player keeps its own copy, because the store may already contain the
   * next item while the current one ends.
   */
  request: PlayerItemConfig;
  liveProgram?: ContentMetadata;

  /** The stream's address, after it has been looked up. */
  url?: string;
  source?: VideoSourceRecord;
  /**
   * The channel whose stream was requested last. When the next programme begins on the same channel, the stream isn't
   * requested again.
   */
  lastLiveChannelId: string;
  /** How often the stream with inserted ads has failed. */
  daiRetryCount: number;
  isCatchup: boolean;
  isStartOver: boolean;

  isPaused: boolean;
  /** Despite its name, also true if the video was paused because the connection was lost. */
  pausedByUser: boolean;
  /**
   * True if the video was paused when the app went to the background. It must not resume there, because the user would
   * hear it. Only the picture-in-picture window has a button to resume it.
   */
  staysPaused: boolean;
  playerPausedTimeStamp?: number;
  isBuffering: boolean;
  readyToPlay: boolean;
  videoDidEnd: boolean;
  /** For live television, the length of the programme. */
  videoDuration: number;
  playerCurrentTime: number;
  lastProgressTime: number;
  lastSeekableDuration: number;
  loadStartTimestamp?: number;
  playbackRate: number;
  reportedBitrate?: number;
  /**
   * Despite its name, not a maximum, but how often the stream was opened again after an error. The video element tries
   * again whenever this number changes.
   */
  maxForceRetryNumber: number;

  minSliderValue?: number;
  maxSliderValue?: number;
  timeShiftDuration?: number;
  liveEdgeAtLoad: number;
  /** True if a live stream plays behind the live edge. */
  timeshift: boolean;
  /**
   * When the latest picture of a live stream was on air. Positions have another meaning as soon as the stream opens
   * again, but this point in time stays the same.
   */
  pictureOnAirAt?: number;
  isProgramlessWindowSet: boolean;
  shouldMoveThumb: boolean;
  /** True while the user drags the slider. */
  isSliderHeld: boolean;
  /**
   * The parts of the slider where the user can't seek, as shares of its width from 0 to 1. On the left is the part of
   * the programme that the stream no longer contains, on the right the part that hasn't been broadcast yet.
   */
  leftPaddingShare: number;
  rightPaddingShare: number;
  isStartOverAvailable: boolean;
  needsPrepadding: boolean;
  /**
   * When the first picture of the started-over programme was on air. A channel's start-over stream only reaches back for
   * some hours, so it can lack the beginning of a long programme.
   */
  startOverFrom: number;
  castStartOverPosition?: number;

  errorMessage?: PlayerError;
  /** When the connection returned. Undefined again once the stream has been opened again because of a late failure. */
  reconnectedAt?: number;
  isUnplayable: boolean;
  /** True until a moment after the video is back from a failure. See `ignoreLatePresses`. */
  ignoresBarTaps: boolean;

  /** Identifies the playback in the stream reports. Every load gets a new id. */
  sessionId?: string;
  isAutoplay: boolean;
  nielsenDuration: number;
  adItem?: AdItem;

  /** -1 until the picture-in-picture window has been opened for the first time. */
  pipState: PiPState | -1;
  pipSkipOffset: number;

  showBingeWatching: boolean;
  isBingeDismissed: boolean;
  /** True while the menu for audio and subtitles is open. */
  isVisible: boolean;
  subtitleButtonPosition: ButtonPosition;
  isOverlayShown: boolean;
  isOverlayHidden: boolean;
  showSeasons: boolean;
  isMiniGuideUp: boolean;
  isClosing: boolean;
}

export const initialPlayerState: PlayerState = {
  appState: 'unknown',
  isOnline: true,
  hasAirPlay: false,
  isCastConnected: false,
  isOnReceiver: false,
  seek: initialSkipState,
  adBreak: noAdBreak,
  tracks: initialTracksState,
  DRM: undefined,
  hasNextEpisode: false,
  isDeviceLimit: false,
  newRelicBase: {},

  request: {},
  lastLiveChannelId: '',
  daiRetryCount: 0,
  isCatchup: false,
  isStartOver: false,
  isPaused: true,
  pausedByUser: false,
  staysPaused: false,
  isBuffering: true,
  readyToPlay: false,
  videoDidEnd: false,
  videoDuration: 0,
  playerCurrentTime: 0,
  lastProgressTime: 0,
  lastSeekableDuration: 0,
  playbackRate: 1,
  maxForceRetryNumber: 0,
  liveEdgeAtLoad: 0,
  timeshift: false,
  isProgramlessWindowSet: false,
  shouldMoveThumb: true,
  isSliderHeld: false,
  leftPaddingShare: 0,
  rightPaddingShare: 0,
  isStartOverAvailable: false,
  needsPrepadding: true,
  startOverFrom: 0,
  isUnplayable: false,
  ignoresBarTaps: false,
  isAutoplay: false,
  nielsenDuration: 0,
  pipState: -1,
  pipSkipOffset: 0,
  showBingeWatching: false,
  isBingeDismissed: false,
  isVisible: false,
  subtitleButtonPosition: { x: 0, y: 0, width: 0, height: 0 },
  isOverlayShown: false,
  isOverlayHidden: false,
  showSeasons: false,
  isMiniGuideUp: false,
  isClosing: false,
};
