import { nativeModule } from '../nativeModule';
import { castHooks } from './castHooks';
import { googleCast } from './googleCast';
import { simulatedCast } from './simulatedCast';

export type * from './types';

/** Without the native module, as in tests, no receiver is ever found. */
export const cast = nativeModule('RNGCCastContext') ? googleCast() : simulatedCast(() => []);
export const { useCastState, useCastSession } = castHooks(cast);
