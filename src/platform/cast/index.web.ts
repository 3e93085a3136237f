import { castHooks } from './castHooks';
import { describeStream } from './describeStream';
import { simulatedCast } from './simulatedCast';
import type { CastDevice } from './types';

export type * from './types';

/** A page that lists receivers here before it starts discovery finds them, each playing in memory what it is sent. */
const listedDevices = () => (globalThis as { tavorinCastDevices?: CastDevice[] }).tavorinCastDevices ?? [];

export const cast = simulatedCast(listedDevices, describeStream);
// So that a page can play the part of another sender, or of a receiver that is switched off.
Object.assign(globalThis, { tavorinCast: cast });
export const { useCastState, useCastSession } = castHooks(cast);
