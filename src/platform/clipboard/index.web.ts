import type { Clipboard } from './types';

export const { copyText }: Clipboard = {
  copyText: (text) => navigator.clipboard.writeText(text),
};
