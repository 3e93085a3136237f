import type { CastState } from 'src/platform/cast/types';

export type CastDialogContent = 'deviceList' | 'noDevices' | 'connecting' | 'ready' | 'casting';

/** Returns what the dialog shows, or undefined until the platform has reported its cast state. */
export function castDialogContent(
  state: CastState | null,
  hasDevices: boolean,
  hasMedia: boolean,
): CastDialogContent | undefined {
  switch (state) {
    case 'NOT_CONNECTED':
      return 'deviceList';
    case 'NO_DEVICES_AVAILABLE':
      return hasDevices ? 'deviceList' : 'noDevices';
    case 'CONNECTING':
      return 'connecting';
    case 'CONNECTED':
      return hasMedia ? 'casting' : 'ready';
    default:
      return undefined;
  }
}
