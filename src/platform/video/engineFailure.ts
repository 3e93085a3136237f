import type { VideoFailure } from './types';

interface ComponentFailure {
  error: VideoFailure['error'] & { errorStackTrace?: string };
}

/** Android's player component writes a 2 before each code of its engine; its own codes have one digit less. */
const ENGINE_CODE = /^2(\d{4})$/;
const NO_LICENCE = '6004';
/** Why a licence was refused stands only among the causes of the failure. */
const REFUSAL = /Response code: (40[13])\b/;

/** The failure with the engine's own code, by which the client knows it. */
export function engineFailure({ error }: ComponentFailure): VideoFailure {
  const engineCode = ENGINE_CODE.exec(String(error.errorCode))?.[1];
  if (!engineCode) return { error };
  const status = engineCode === NO_LICENCE && REFUSAL.exec(error.errorStackTrace ?? '')?.[1];
  return { error: { ...error, errorCode: status ? `${NO_LICENCE}_${status}` : Number(engineCode) } };
}
