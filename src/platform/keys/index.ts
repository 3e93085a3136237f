import type { OnKey } from './types';

/** Phones and tablets are operated by touch. */
export const onKey: OnKey = () => () => {};
