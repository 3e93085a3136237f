import { isAndroid } from 'src/platform/os';
import type { VideoFailure } from 'src/platform/video/types';

/** Android's code, and so a browser's, for a live stream that has moved on without the picture. */
const BEHIND_LIVE_WINDOW = 1002;
/** A live stream that fails again this soon would do so for ever. */
const REOPEN_AGAIN_MS = 10_000;

/** Whether a failed live stream is opened anew at its live edge, instead of telling the viewer. */
export const mayReopenLive = ({ error }: VideoFailure, lastReopenedMs: number, nowMs: number): boolean =>
  isAndroid() && Number(error.errorCode) === BEHIND_LIVE_WINDOW && nowMs - lastReopenedMs > REOPEN_AGAIN_MS;
