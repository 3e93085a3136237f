import type { SharedValue } from 'react-native-reanimated';
import type { PageStyling } from 'src/config/types';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';
import type { PlayerError } from 'src/services/errors/playerErrors';
import type { SeekPreview } from './slider/createSeekPreview';

/** The position of a button in the window, for a menu that opens beside it. */
export interface ButtonPosition {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface OverlayPlayback {
  readyToPlay?: boolean;
  isPaused?: boolean;
  isBuffering?: boolean;
  seeking?: boolean;
  videoDidEnd?: boolean;
  isAdBreakPlaying?: boolean;
  isCastConnected?: boolean;
  isLive?: boolean;
  isVodAsset?: boolean;
  errorMessage?: PlayerError;
  /** Attributes that are added to the report of an error. */
  newRelicObject?: Readonly<Record<string, unknown>>;
}

/**
 * Times are in seconds, widths in points. Values that change with every frame are shared values, so that the UI thread
 * can use them.
 */
interface OverlayPosition {
  duration?: number;
  timeShiftDuration?: number;
  minValue?: number;
  maxValue?: number;
  animatedSharedSliderValue?: SharedValue<number>;
  animatedSliderWidth?: SharedValue<number>;
  animatedLeftPadding?: SharedValue<number>;
  animatedRightPadding?: SharedValue<number>;
  animatedElapsedTimeString?: SharedValue<string>;
  animatedRemainTimeString?: SharedValue<string>;
  shouldMoveThumb?: boolean;
  /** Whether only drags move the slider, and no taps on its track. */
  ignoresBarTaps?: boolean;
  onSlidingStart?(): void;
  onSlidingValueChanged?(value: number): void;
  onSlidingComplete?(value: number): void;
  handleShowThumbnail?(position: number, show?: boolean): void;
  seekPreview?: SeekPreview;
}

interface OverlayIdentity {
  title?: string;
  subTitle?: string;
  chLogoUrl?: string;
  channelNo?: number | string;
  channelName?: string;
  channelId?: string;
}

/** Most buttons of the top row are only shown if their handler is passed. */
interface OverlayActions {
  onPlayPause?(): void;
  onSkipBackward?(): void;
  onSkipForward?(): void;
  onSkipBackwardValue?: number;
  onSkipForwardValue?: number;
  onSkipBackwardDisable?: boolean;
  onSkipForwardDisable?: boolean;
  onCloseModal?(): void;
  onSubtitle?(position: ButtonPosition): void;
  onInfo?(): void;
  onNextEpisode?(): void;
  onMoreMedia?(): void;
  onStartOver?(): void;
  isJumpToLive?: boolean;
  onJumpToLive?(): void;
  zoomed?: boolean;
  onZoom?(zoomed: boolean): void;
  onMoreIconPress?(): void;
  onRetry?(): void;
  /** True while the mini guide is pulled up over the controls. */
  isMiniGuideUp?: boolean;
  /** Called just before the mini guide changes the channel. */
  onMiniEpgPress?(): void;
}

interface OverlaySeasons {
  showSeasons?: boolean;
  closeSeasons?(): void;
  seasonData?: SeriesDetails;
  currentItem?: ContentMetadata;
}

/** The props of the controls. The full-screen player and the embedded player use the same controls. */
export interface PlayerOverlayProps
  extends OverlayPlayback,
    OverlayPosition,
    OverlayIdentity,
    OverlayActions,
    OverlaySeasons {
  pageStyle: PageStyling;
  isOverlayShown?: boolean;
  setIsOverlayShown(isShown: boolean): void;
  /** False while a menu is open over the player. The controls then don't disappear after a while. */
  canHide?: boolean;
  /** Seconds. */
  hideControlsAfter?: number;
  hidePlayerOverlay?: boolean;
  embedded?: boolean;
  /** Only false while an embedded player is in its place on the page. */
  fullscreen?: boolean;
  showFullscreenButton?: boolean;
  setFullscreen?(isFullscreen: boolean): void;
}

/** What each section of the controls gets. A section reads only the props that concern it. */
export interface OverlaySectionProps extends Partial<PlayerOverlayProps> {
  bodyColor?: string;
  showOverlay?: boolean;
}
