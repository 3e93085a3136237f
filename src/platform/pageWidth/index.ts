import { screenWidth } from '../screen/scaling';
import type { UsePageWidth } from './types';

/** The screen turns for the player alone: the page behind it stays as it is. */
export const usePageWidth: UsePageWidth = () => screenWidth;
