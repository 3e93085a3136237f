import { useWindowDimensions } from 'react-native';
import { isTablet, screenHeight, screenWidth } from '../screen/scaling';
import type { UsePageWidth } from './types';
import { widthOnPhones } from './widthOnPhones';

export const usePageWidth: UsePageWidth = () =>
  widthOnPhones(useWindowDimensions(), { isTablet, screenWidth, screenHeight });
