import { isAndroid } from 'src/platform/os';
import type { VideoFailure } from 'src/platform/video/types';

/**
 * The error code of Android's player when its position is no longer part of a live stream. The player for browsers uses
 * the same code. In browsers, `isAndroid` returns true unless the page's address asks for iOS.
 */
const BEHIND_LIVE_WINDOW = 1002;
/** If a live stream fails again within this time, opening it once more wouldn't help. */
const REOPEN_AGAIN_MS = 10_000;

/** Whether to open a failed live stream again at its live edge, instead of showing an error. */
export const mayReopenLive = ({ error }: VideoFailure, lastReopenedMs: number, nowMs: number): boolean =>
  isAndroid() && Number(error.errorCode) === BEHIND_LIVE_WINDOW && nowMs - lastReopenedMs > REOPEN_AGAIN_MS;
