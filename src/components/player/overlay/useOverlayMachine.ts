import { useEffect, useState, useSyncExternalStore } from 'react';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { useRecommendedTimeout } from 'src/platform/accessibility';
import { useLatest } from 'src/platform/react/useLatest';
import { createMachine } from 'src/services/machine/createMachine';
import {
  FADE_MS,
  initialOverlayState,
  type OverlayCommand,
  type OverlayConditions,
  type OverlayEvent,
  type OverlayTimer,
  overlayTransition,
} from './overlayMachine';

interface OverlayCallbacks {
  setIsOverlayShown: (isShown: boolean) => void;
  hideThumbnail: () => void;
  skip: (side: 'left' | 'right') => void;
}

/**
 * Runs the overlay's state machine with real timers, and executes its commands with the callbacks of the latest render.
 */
export function useOverlayMachine(conditions: OverlayConditions, callbacks: OverlayCallbacks) {
  const opacity = useSharedValue(0);
  const latestCallbacks = useLatest(callbacks);

  const [machine] = useState(() => runOverlayMachine(() => latestCallbacks.current, opacity));
  useEffect(() => {
    machine.start();
    return () => machine.stop();
  }, [machine]);
  // Sends the conditions after every render, even if they are the same: the machine finds out itself what has changed.
  const hideAfterMs = useRecommendedTimeout(conditions.hideAfterMs);
  useEffect(() => machine.send({ type: 'changed', conditions: { ...conditions, hideAfterMs } }));

  const isLit = useSyncExternalStore(machine.subscribe, () => machine.getState().isLit);
  const isClosing = useSyncExternalStore(machine.subscribe, () => machine.getState().isClosing);
  const isPinned = useSyncExternalStore(machine.subscribe, () => machine.getState().isPinned);
  return { send: machine.send, isLit, isClosing, isPinned, opacity };
}

function runOverlayMachine(callbacks: () => OverlayCallbacks, opacity: SharedValue<number>) {
  const timers = new Map<OverlayTimer, ReturnType<typeof setTimeout>>();

  function perform(command: OverlayCommand, send: (event: OverlayEvent) => void) {
    switch (command.type) {
      case 'setShown':
        return callbacks().setIsOverlayShown(command.isShown);
      case 'fade':
        opacity.value = withTiming(command.isShown ? 1 : 0, { duration: FADE_MS });
        return;
      case 'startTimer': {
        const { timer, afterMs } = command;
        clearTimeout(timers.get(timer));
        timers.set(
          timer,
          setTimeout(() => send({ type: 'timer', timer }), afterMs),
        );
        return;
      }
      case 'stopTimer':
        return clearTimeout(timers.get(command.timer));
      case 'hideThumbnail':
        return callbacks().hideThumbnail();
      case 'skip':
        return callbacks().skip(command.side);
    }
  }

  const machine = createMachine({ initial: initialOverlayState, transition: overlayTransition, perform });
  return {
    ...machine,
    stop() {
      for (const timer of timers.values()) clearTimeout(timer);
      machine.stop();
    },
  };
}
