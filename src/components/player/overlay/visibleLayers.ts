import { hasPlayerError, playerErrorRecordOf } from 'src/services/errors/playerErrors';
import type { PlayerOverlayProps } from '../overlayProps';
import type { OverlayConditions } from './overlayMachine';

interface OverlayInputs extends OverlayConditions {
  isBuffering: boolean;
  isSeeking: boolean;
  isPaused: boolean;
  /** Whether a dialog asks the user to try again after an error. */
  isDialogShown: boolean;
  isMiniGuideUp: boolean;
  /** Whether another part of the player covers the whole overlay. */
  isCovered: boolean;
  /** Whether this is an embedded player on its page, where the keys scroll the page. */
  isOnPage: boolean;
}

/** Collects the values on which the overlay depends. Props that a player doesn't use get a default. */
export function toOverlayInputs(props: PlayerOverlayProps, hasScreenReader: boolean): OverlayInputs {
  const { canHide = true, hideControlsAfter = 3, isPaused = true, hidePlayerOverlay = false } = props;
  return {
    isShown: !!props.isOverlayShown,
    isReady: !!props.readyToPlay,
    hasEnded: !!props.videoDidEnd,
    hasError: hasPlayerError(props.errorMessage),
    isCastConnected: !!props.isCastConnected,
    hasScreenReader,
    isAdBreakPlaying: !!props.isAdBreakPlaying,
    areSeasonsShown: !!props.showSeasons,
    canHide,
    hideAfterMs: hideControlsAfter * 1000,
    canStartOver: props.onStartOver !== undefined,
    canSkipBack: !props.onSkipBackwardDisable,
    canSkipForward: !props.onSkipForwardDisable,
    isBuffering: !!props.isBuffering,
    isSeeking: !!props.seeking,
    isPaused,
    isDialogShown: !!playerErrorRecordOf(props.errorMessage)?.manualRetry,
    isMiniGuideUp: !!props.isMiniGuideUp,
    isCovered: hidePlayerOverlay || !canHide,
    isOnPage: !!props.embedded && props.fullscreen === false,
  };
}

/** Returns which layers are shown over the picture. `isClosing` comes from the overlay's state machine. */
export function visibleLayers(now: OverlayInputs, isClosing: boolean) {
  const isWaiting = (!now.isReady && !isClosing) || now.isSeeking || now.isBuffering;
  return {
    hasSpinner: isWaiting && !now.hasError,
    hasAdShade: now.isAdBreakPlaying && now.isShown,
    isDimmed: now.isShown && !isClosing && (!now.isAdBreakPlaying || now.areSeasonsShown),
    hasControls: !isClosing && !now.isDialogShown,
    /**
     * Whether the list of episodes or the mini guide lies over the controls. The controls must then be made invisible,
     * because they don't always disappear by themselves: while casting or with a screen reader, they stay on the
     * screen.
     */
    areControlsCovered: now.areSeasonsShown || now.isMiniGuideUp,
    // Whether the play and skip buttons are shown. After an error, there is no video to control, and the error's text
    // takes their place.
    hasTransport: now.isShown && now.isReady && !now.hasError,
    hasProgress: now.hasError || (now.isShown && now.isReady),
  };
}

type KeyAction = 'onPlayPause' | 'onSkipBackward' | 'onSkipForward';

/**
 * Returns what each key does. A key without an entry only shows the controls. The result is undefined while the player
 * must ignore all keys.
 */
export function keyActions(now: OverlayInputs): Partial<Record<string, KeyAction>> | undefined {
  if (now.areSeasonsShown || now.isMiniGuideUp || now.isDialogShown || now.isCovered || now.isOnPage) return undefined;
  const canPause = now.isReady && !(now.isAdBreakPlaying && !now.isPaused);
  const canSkip = now.isReady && !now.isAdBreakPlaying && !now.isBuffering;
  return {
    ...(canPause && { ' ': 'onPlayPause' }),
    ...(canSkip && now.canSkipBack && { ArrowLeft: 'onSkipBackward' }),
    ...(canSkip && now.canSkipForward && { ArrowRight: 'onSkipForward' }),
  };
}
