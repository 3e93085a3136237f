import { castHooks } from './castHooks';
import { describeStream } from './describeStream';
import { simulatedCast } from './simulatedCast';
import type { CastDevice } from './types';

export type * from './types';

/**
 * Simulated receivers for trying out the client in a browser. Set `tavorinCastDevices` before the client looks for
 * receivers.
 */
const listedDevices = () => (globalThis as { tavorinCastDevices?: CastDevice[] }).tavorinCastDevices ?? [];

export const cast = simulatedCast(listedDevices, describeStream);
// With this object, tests and the browser's console can act as another phone, or as a receiver that is switched off.
Object.assign(globalThis, { tavorinCast: cast });
export const { useCastState, useCastSession } = castHooks(cast);
