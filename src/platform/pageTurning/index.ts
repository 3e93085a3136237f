import type { UsePageTurning } from './types';

export const usePageTurning: UsePageTurning = () => false;
