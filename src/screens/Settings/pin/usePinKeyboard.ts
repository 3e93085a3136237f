import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { useReachability } from 'src/platform/reachability';
import { useKeyboardHide } from './useKeyboardHide';

interface PinKeyboardOptions {
  isBlocked: boolean;
  waitsForWindow: boolean;
  onClose: () => void;
}

/** Keeps the keyboard open while a PIN can be entered. If the user closes the keyboard, the dialog closes, too. */
export function usePinKeyboard({ isBlocked, waitsForWindow, onClose }: PinKeyboardOptions) {
  const input = useRef<TextInput>(null);
  const isKeyboardShown = useRef(false);
  /** True while this hook closes the keyboard in order to open it again. The dialog must stay open then. */
  const isReopening = useRef(false);
  const { isConnected } = useReachability();

  const openKeyboard = useCallback(() => {
    const field = input.current;
    if (!field || isBlocked || waitsForWindow) return;
    if (field.isFocused() && !isKeyboardShown.current) {
      // A field that has the focus already doesn't open the keyboard again, so it must lose the focus first.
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
