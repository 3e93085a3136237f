import type { SharedValue } from 'react-native-reanimated';
import type { PageStyling } from 'src/config/types';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';
import type { PlayerError } from 'src/services/errors/playerErrors';
import type { SeekPreview } from './slider/createSeekPreview';

/** Where a button stands in the window, for what opens beside it. */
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
  /** Goes along with the error's report. */
  newRelicObject?: Readonly<Record<string, unknown>>;
}

/** All in seconds. What follows the position on every frame is shared with the UI thread. */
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

/** A button whose press has no handler is not drawn. */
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
  /** The mini guide was pulled up, over the controls. */
  isMiniGuideUp?: boolean;
  /** The mini guide is about to change the channel. */
  onMiniEpgPress?(): void;
}

interface OverlaySeasons {
  showSeasons?: boolean;
  closeSeasons?(): void;
  seasonData?: SeriesDetails;
  currentItem?: ContentMetadata;
  handlePressPlayItem?(item?: ContentMetadata): void;
}

/** What both players tell their controls, and what they hear back. */
export interface PlayerOverlayProps
  extends OverlayPlayback,
    OverlayPosition,
    OverlayIdentity,
    OverlayActions,
    OverlaySeasons {
  pageStyle: PageStyling;
  isOverlayShown?: boolean;
  setIsOverlayShown(isShown: boolean): void;
  /** False holds the controls on the screen. */
  canHide?: boolean;
  /** Seconds. */
  hideControlsAfter?: number;
  hidePlayerOverlay?: boolean;
  embedded?: boolean;
  /** False only for an embedded player in its place on the page. */
  fullscreen?: boolean;
  showFullscreenButton?: boolean;
  setFullscreen?(isFullscreen: boolean): void;
}
