import type { UsePagingInput } from './types';

export const usePagingInput: UsePagingInput = () => false;
