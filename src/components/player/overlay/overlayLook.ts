import { hasPlayerError, playerErrorRecordOf } from 'src/services/errors/playerErrors';
import type { PlayerOverlayProps } from '../overlayProps';
import type { OverlayConditions } from './overlayMachine';

interface Situation extends OverlayConditions {
  isBuffering: boolean;
  isSeeking: boolean;
  isPaused: boolean;
  /** An error that asks whether to try again. */
  isDialogShown: boolean;
  isMiniGuideUp: boolean;
  /** Something of the player's own covers all of the overlay. */
  isCovered: boolean;
  /** An embedded player in its place, where the keys scroll the page. */
  isOnPage: boolean;
}

/** A caller leaves out what doesn't concern its player. */
export function situationOf(props: PlayerOverlayProps, hasScreenReader: boolean): Situation {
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

/** Which layers lie over the picture. `isClosing` is the machine's. */
export function overlayLook(now: Situation, isClosing: boolean) {
  const isWaiting = (!now.isReady && !isClosing) || now.isSeeking || now.isBuffering;
  return {
    hasSpinner: isWaiting && !now.hasError,
    hasAdShade: now.isAdBreakPlaying && now.isShown,
    isDimmed: now.isShown && !isClosing && (!now.isAdBreakPlaying || now.areSeasonsShown),
    hasControls: !isClosing && !now.isDialogShown,
    /** Some hold the controls on the screen: what lies over them must not mix with them. */
    areControlsCovered: now.areSeasonsShown || now.isMiniGuideUp,
    // An error's text stands in their place, and there is no picture for them to move.
    hasTransport: now.isShown && now.isReady && !now.hasError,
    hasProgress: now.hasError || (now.isShown && now.isReady),
  };
}

type KeyAction = 'onPlayPause' | 'onSkipBackward' | 'onSkipForward';

/** What each key asks of the player. Without an entry it only shows the controls; without any, the keys are not ours. */
export function keyActions(now: Situation): Partial<Record<string, KeyAction>> | undefined {
  if (now.areSeasonsShown || now.isMiniGuideUp || now.isDialogShown || now.isCovered || now.isOnPage) return undefined;
  const canPause = now.isReady && !(now.isAdBreakPlaying && !now.isPaused);
  const canSkip = now.isReady && !now.isAdBreakPlaying && !now.isBuffering;
  return {
    ...(canPause && { ' ': 'onPlayPause' }),
    ...(canSkip && now.canSkipBack && { ArrowLeft: 'onSkipBackward' }),
    ...(canSkip && now.canSkipForward && { ArrowRight: 'onSkipForward' }),
  };
}
