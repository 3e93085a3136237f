import type { OnKey } from './types';

/** Never calls the handler, because phones and tablets are operated by touch. */
export const onKey: OnKey = () => () => {};
