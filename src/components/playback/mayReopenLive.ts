import { isAndroid } from 'src/platform/os';
import type { VideoFailure } from 'src/platform/video/types';

/**
 * Android's player reports this error code when its position is no longer part of a live stream. The player for
 * browsers uses the same code.
 */
const BEHIND_LIVE_WINDOW = 1002;
/** If a live stream fails again within this time after it was reopened, it is not reopened once more. */
const REOPEN_AGAIN_MS = 10_000;

/**
 * Whether to open a failed live stream again at its live edge, instead of showing an error. This also works in
 * browsers, where `isAndroid` returns true unless the address of the page asks for iOS.
 */
export const mayReopenLive = ({ error }: VideoFailure, lastReopenedMs: number, nowMs: number): boolean =>
  isAndroid() && Number(error.errorCode) === BEHIND_LIVE_WINDOW && nowMs - lastReopenedMs > REOPEN_AGAIN_MS;
