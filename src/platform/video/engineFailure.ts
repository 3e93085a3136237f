import type { VideoFailure } from './types';

/** Android's player component writes a 2 before each code of its engine; its own codes have one digit less. */
const ENGINE_CODE = /^2(\d{4})$/;

/** The failure with the engine's own code, by which the client knows it. */
export function engineFailure({ error }: VideoFailure): VideoFailure {
  const engineCode = ENGINE_CODE.exec(String(error.errorCode))?.[1];
  return { error: engineCode ? { ...error, errorCode: Number(engineCode) } : error };
}
