import type { UseScrollInput } from './types';

export type { ScrollKey } from './types';

export const useScrollInput: UseScrollInput = () => {};
