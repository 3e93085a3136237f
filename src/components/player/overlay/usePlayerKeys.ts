import { useEffect } from 'react';
import { onKey } from 'src/platform/keys';
import { useLatest } from 'src/platform/react/useLatest';

interface PlayerKeys {
  isListening: boolean;
  onPlayPause?: () => void;
  onSkipBackward?: () => void;
  onSkipForward?: () => void;
  /** Any key brings the controls back, so that the next ones can move among them. */
  onAnyKey: () => void;
}

export function usePlayerKeys({ isListening, ...keys }: PlayerKeys) {
  const latest = useLatest(keys);
  useEffect(() => {
    if (!isListening) return;
    return onKey((key) => {
      if (key === 'Escape') return false;
      const { onPlayPause, onSkipBackward, onSkipForward, onAnyKey } = latest.current;
      const action = { ' ': onPlayPause, ArrowLeft: onSkipBackward, ArrowRight: onSkipForward }[key];
      action?.();
      onAnyKey();
      return action !== undefined;
    });
  }, [isListening]);
}
