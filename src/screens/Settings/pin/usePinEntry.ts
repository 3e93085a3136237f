import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch } from 'react-redux';
import { useProfileDataManager } from 'src/components/profiles/useProfileDataManager';
import { incrementPinAttempts } from 'src/store/user/actions';
import { MAX_NUMBER_OF_CHARACTERS, type PinFailure } from './pinTexts';

interface PinHandlers {
  onSubmit: () => void;
  onClose: () => void;
}

/** Collects the digits, and checks the PIN as soon as it is complete. */
export function usePinEntry({ onSubmit, onClose }: PinHandlers) {
  const dispatch = useDispatch();
  const { verifyPin } = useProfileDataManager();
  const [digits, setDigits] = useState('');
  const [failures, setFailures] = useState<readonly PinFailure[]>([]);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const check = async (pin: string) => {
    const isRight = await verifyPin(pin);
    // A wrong PIN counts even if the dialog has been closed in the meantime. Otherwise users could get more attempts by
    // closing the dialog.
    if (isRight === false) dispatch(incrementPinAttempts());
    if (!isOpen.current) return;
    if (isRight) {
      onSubmit();
      Keyboard.dismiss();
      onClose();
    } else {
      setDigits('');
      setFailures((earlier) => [...earlier, isRight === false ? 'wrong' : 'unchecked']);
    }
  };

  const enter = (text: string) => {
    const pin = text.replace(/\D/g, '').slice(0, MAX_NUMBER_OF_CHARACTERS);
    setDigits(pin);
    if (pin !== digits && pin.length === MAX_NUMBER_OF_CHARACTERS) void check(pin);
  };

  return { digits, failures, enter };
}
