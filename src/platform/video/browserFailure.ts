import type { VideoFailure } from './types';

/**
 * The codes of Android's player for the errors of a video element. The keys are the element's own codes: it couldn't
 * load (2), decode (3) or read (4) the file.
 */
const FILE_FAILURES: Record<number, number> = { 2: 2001, 3: 4003, 4: 3003 };

export const fileFailure = ({ error }: HTMLVideoElement): VideoFailure => ({
  error: { errorCode: FILE_FAILURES[error?.code ?? 0] ?? 1000, localizedDescription: error?.message },
});

const LICENSE_REQUEST_FAILED = 6007;

const BAD_STATUS = 1001;
/**
 * The code for parts of a live stream that don't exist any more, or don't exist yet. The streaming library requests
 * such parts after the computer was asleep.
 */
const BEHIND_LIVE_WINDOW = 1002;

/** The codes of Android's player for some errors of the streaming library. The keys are the library's codes. */
const ANDROID_CODES_BY_CODE: Record<number, number> = { [BAD_STATUS]: 2004, 1003: 2002 };

/**
 * The codes of Android's player for all other errors. The keys are the library's categories: network (1), texts (2),
 * media (3), manifest (4), streaming (5) and DRM (6).
 */
const ANDROID_CODES: Record<number, number> = { 1: 2001, 2: 3002, 3: 4003, 4: 3002, 5: 2000, 6: 6000 };

export interface EngineFailure {
  category?: number;
  code?: number;
  data?: unknown[];
  isLive?: boolean;
  message?: string;
}

/**
 * Whether the library has requested a part that a live stream doesn't have. If the server itself had an error (500 or
 * above), the part may well exist.
 */
export const isBehindLive = ({ isLive, code, data = [] }: EngineFailure): boolean =>
  !!isLive && code === BAD_STATUS && !(Number(data[1]) >= 500);

/**
 * Converts an error of the streaming library to the code that Android's player would use, because the client treats a
 * browser like Android.
 */
export function toFailure(error: unknown): VideoFailure {
  const failed = (error ?? {}) as EngineFailure;
  const { category = 0, code, data = [], message } = failed;
  const failure = (errorCode: number | string) => ({ error: { errorCode, localizedDescription: message } });
  if (code === LICENSE_REQUEST_FAILED) {
    const [, status] = (data[0] as { data?: unknown[] } | undefined)?.data ?? [];
    return failure(status === 401 || status === 403 ? `6004_${status}` : 6004);
  }
  if (isBehindLive(failed)) return failure(BEHIND_LIVE_WINDOW);
  return failure(ANDROID_CODES_BY_CODE[code ?? 0] ?? ANDROID_CODES[category] ?? 1000);
}
