import { type AdBreak, noAdBreak } from 'src/components/player/adCounter/adBreak';
import type { ButtonPosition } from 'src/components/player/overlayProps';
import { initialSkipState, type SkipState } from 'src/components/player/seek/skipRules';
import type { DRMSettings } from 'src/components/playerKit/drm/createDRMSettings';
import type { ReportFailure } from 'src/components/playerKit/streamSession/reportFailure';
import { initialTracksState, type TracksState } from 'src/components/playerKit/tracks/createTracks';
import type { AppStateName } from 'src/platform/appState';
import type { CastSession, RemoteMediaClient } from 'src/platform/cast';
import type { ContentMetadata } from 'src/services/content/types';
import type { PlayerError, PlayerErrorRecord } from 'src/services/errors/playerErrors';
import type { PiPState } from 'src/services/playback/playerConstants';
import type { PlayerItemConfig } from 'src/store/player/types';
import type { ReceiverClock } from './receiverClock';

/** What the video element opens. */
interface VideoSourceRecord {
  uri: string;
  type?: string;
  headers?: Record<string, string>;
}

/** Tells the audience measurement which ad runs. */
export interface AdItem {
  type?: string;
  assetid: string;
  adidx: string;
  length: string;
  isprogrammatic: 'no';
  isthirdpartyad: 'no';
}

/** What the player is told by the device, and by the parts it is made of. */
interface PlayerSurroundings {
  appState: AppStateName;
  isOnline: boolean;
  isCellular: boolean;
  hasAirPlay: boolean;

  castSession?: CastSession;
  castClient?: RemoteMediaClient;
  /** Also while the state is not known yet. */
  isCastConnected: boolean;
  /** Set while a receiver plays live television. */
  receiverClock?: ReceiverClock;
  castError?: PlayerErrorRecord & { shouldDisplay?: boolean };

  seek: SkipState;
  adBreak: AdBreak;
  hasNextEpisode: boolean;
  nextEpisodeData?: ContentMetadata;
  tracks: TracksState;
  /** Nothing until it is known how the stream's licence is come by: the video waits for that. */
  DRM: DRMSettings;
  /** Set while too many streams or devices are in use: nothing plays then. */
  isDeviceLimit: boolean;
  concurrencyError?: ReportFailure;
  /** What every error record carries. */
  newRelicBase: Readonly<Record<string, unknown>>;
}

/**
 * All that the player remembers while its screen is open. Positions and lengths are seconds, positions those of the
 * stream; points in time are seconds since the epoch.
 */
export interface PlayerState extends PlayerSurroundings {
  /** What is shown. A channel becomes its programme on air as soon as that is known. */
  currentItem?: ContentMetadata;
  /** What came with the item. The store may hold the next one's already while this one is left. */
  request: PlayerItemConfig;
  liveProgram?: ContentMetadata;

  /** The stream's address after the lookup. */
  url?: string;
  source?: VideoSourceRecord;
  /** The channel whose stream was last asked for: its programmes change, its stream doesn't. */
  lastLiveChannelId: string;
  /** Failed attempts at the stream with ads. */
  daiRetryCount: number;
  isCatchup: boolean;
  isStartOver: boolean;

  isPaused: boolean;
  /** The user's own pause, or that of a lost connection. */
  pausedByUser: boolean;
  /** Left standing in the background, where nothing may start it: it would be heard. */
  staysPaused: boolean;
  playerPausedTimeStamp?: number;
  isBuffering: boolean;
  readyToPlay: boolean;
  videoDidEnd: boolean;
  /** A programme's length while it plays live. */
  videoDuration: number;
  playerCurrentTime: number;
  lastProgressTime: number;
  lastSeekableDuration: number;
  loadStartTimestamp?: number;
  playbackRate: number;
  reportedBitrate?: number;
  /** Counts the user's own attempts: one more makes the video element try again. */
  maxForceRetryNumber: number;

  minSliderValue?: number;
  maxSliderValue?: number;
  timeShiftDuration?: number;
  liveEdgeAtLoad: number;
  /** Plays behind the live edge. */
  timeshift: boolean;
  isProgramlessWindowSet: boolean;
  shouldMoveThumb: boolean;
  /** The user holds the slider, and has not chosen a place yet. */
  isSliderHeld: boolean;
  /** Parts of the slider, from 0 to 1: what has left the window, and what has not been on air yet. */
  leftPaddingShare: number;
  rightPaddingShare: number;
  isStartOverAvailable: boolean;
  needsPrepadding: boolean;
  castStartOverPosition?: number;

  errorMessage?: PlayerError;
  isUnplayable: boolean;

  /** Of the stream-session reports: a new one at every load. */
  sessionId?: string;
  isAutoplay: boolean;
  nielsenDuration: number;
  adItem?: AdItem;

  /** -1 until the small window has first been opened. */
  pipState: PiPState | -1;
  pipSkipOffset: number;

  showBingeWatching: boolean;
  isBingeDismissed: boolean;
  /** The menu of sounds and subtitles. */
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
  isCellular: false,
  hasAirPlay: false,
  isCastConnected: false,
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
  isUnplayable: false,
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
