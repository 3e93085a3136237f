import { useEffect } from 'react';
import { onKey } from 'src/platform/keys';
import { useLatest } from 'src/platform/react/useLatest';
import type { PlayerOverlayProps } from '../overlayProps';
import type { keyActions } from './visibleLayers';

/**
 * Lets a keyboard control the player. Every key except Escape also shows the controls, so that the next keys can move
 * the focus between them.
 */
export function usePlayerKeys(
  actions: ReturnType<typeof keyActions>,
  player: PlayerOverlayProps,
  showControls: () => void,
) {
  const latest = useLatest({ actions, player, showControls });
  const isListening = actions !== undefined;
  useEffect(() => {
    if (!isListening) return;
    return onKey((key) => {
      if (key === 'Escape') return false;
      const { actions, player, showControls } = latest.current;
      const action = actions?.[key];
      if (action) player[action]?.();
      showControls();
      return action !== undefined;
    });
  }, [isListening]);
}
