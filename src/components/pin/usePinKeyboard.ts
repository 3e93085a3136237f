import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { useKeyboardHide } from 'src/components/keyboard/useKeyboardHide';
import { useReachability } from 'src/platform/reachability';

interface PinKeyboardOptions {
  isBlocked: boolean;
  waitsForWindow: boolean;
  onClose: () => void;
}

/** Keeps the keyboard up while a PIN can be entered. Who puts it away wants to leave. */
export function usePinKeyboard({ isBlocked, waitsForWindow, onClose }: PinKeyboardOptions) {
  const input = useRef<TextInput>(null);
  const isKeyboardShown = useRef(false);
  /** Set while the keyboard is only put away to be brought back. */
  const isReopening = useRef(false);
  const { isConnected } = useReachability();

  const openKeyboard = useCallback(() => {
    const field = input.current;
    if (!field || isBlocked || waitsForWindow) return;
    if (field.isFocused() && !isKeyboardShown.current) {
      // A focused field brings no keyboard a second time.
      isReopening.current = true;
      field.blur();
      setTimeout(() => input.current?.focus(), 0);
    } else if (!field.isFocused()) {
      requestAnimationFrame(() => input.current?.focus());
    }
  }, [isBlocked, waitsForWindow]);
  useFocusEffect(openKeyboard);

  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidShow', () => {
      isKeyboardShown.current = true;
      isReopening.current = false;
    });
    return () => subscription.remove();
  }, []);
  useKeyboardHide(() => {
    isKeyboardShown.current = false;
    if (isReopening.current) isReopening.current = false;
    else if (!isBlocked && isConnected) onClose();
  });
  useEffect(() => {
    if (!isConnected) Keyboard.dismiss();
  }, [isConnected]);

  return { input, openKeyboard };
}
