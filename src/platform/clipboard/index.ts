import { setStringAsync } from 'expo-clipboard';
import type { Clipboard } from './types';

export const { copyText }: Clipboard = {
  async copyText(text) {
    await setStringAsync(text);
  },
};
