import { castHooks } from './castHooks';
import { simulatedCast } from './simulatedCast';

export type * from './types';

/** No build so far carries the sender of a cast service: no receiver is ever found. */
export const cast = simulatedCast(() => []);
export const { useCastState, useCastSession } = castHooks(cast);
