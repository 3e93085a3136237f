import type { VideoFailure } from './types';

interface ComponentFailure {
  error: VideoFailure['error'] & { errorStackTrace?: string };
}

/**
 * Finds the player's own code in an error code of Android's video component, which puts a 2 in front of it. The
 * component's other codes have one digit less, and don't match.
 */
const ENGINE_CODE = /^2(\d{4})$/;
const NO_LICENSE = '6004';
/** Finds the HTTP status with which a licence was refused. Only the error's stack trace contains it. */
const REFUSAL = /Response code: (40[13])\b/;

/** Returns the failure with the player's own error code, which is the one that the client knows. */
export function engineFailure({ error }: ComponentFailure): VideoFailure {
  const engineCode = ENGINE_CODE.exec(String(error.errorCode))?.[1];
  if (!engineCode) return { error };
  const status = engineCode === NO_LICENSE && REFUSAL.exec(error.errorStackTrace ?? '')?.[1];
  return { error: { ...error, errorCode: status ? `${NO_LICENSE}_${status}` : Number(engineCode) } };
}
