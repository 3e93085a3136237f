import type { VideoFailure } from './types';

/** The element's own codes for what it could not fetch, decode or read, as Android's player calls them. */
const FILE_FAILURES: Record<number, number> = { 2: 2001, 3: 4003, 4: 3003 };

export const fileFailure = ({ error }: HTMLVideoElement): VideoFailure => ({
  error: { errorCode: FILE_FAILURES[error?.code ?? 0] ?? 1000, localizedDescription: error?.message },
});

const LICENCE_REQUEST_FAILED = 6007;

const BAD_STATUS = 1001;
/** What a live stream no longer has, or not yet: after a sleep the engine asks for such parts. */
const BEHIND_LIVE_WINDOW = 1002;

/** Failures that Android's player tells from others of their kind. */
const ANDROID_CODES_BY_CODE: Record<number, number> = { [BAD_STATUS]: 2004, 1003: 2002 };

/** The codes of Android's player by the engine's kind of failure: network, texts, media, manifest, streaming, DRM. */
const ANDROID_CODES: Record<number, number> = { 1: 2001, 2: 3002, 3: 4003, 4: 3002, 5: 2000, 6: 6000 };

export interface EngineFailure {
  category?: number;
  code?: number;
  data?: unknown[];
  isLive?: boolean;
  message?: string;
}

/** A server that fails has nothing to say of what is on air. */
export const isBehindLive = ({ isLive, code, data = [] }: EngineFailure): boolean =>
  !!isLive && code === BAD_STATUS && !(Number(data[1]) >= 500);

/** A browser counts as Android, so its failures carry the codes that Android's player gives. */
export function toFailure(error: unknown): VideoFailure {
  const failed = (error ?? {}) as EngineFailure;
  const { category = 0, code, data = [], message } = failed;
  const failure = (errorCode: number | string) => ({ error: { errorCode, localizedDescription: message } });
  if (code === LICENCE_REQUEST_FAILED) {
    const [, status] = (data[0] as { data?: unknown[] } | undefined)?.data ?? [];
    return failure(status === 401 || status === 403 ? `6004_${status}` : 6004);
  }
  if (isBehindLive(failed)) return failure(BEHIND_LIVE_WINDOW);
  return failure(ANDROID_CODES_BY_CODE[code ?? 0] ?? ANDROID_CODES[category] ?? 1000);
}
