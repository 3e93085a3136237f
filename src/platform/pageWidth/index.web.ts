import { useWindowDimensions } from 'react-native';
import type { UsePageWidth } from './types';

export const usePageWidth: UsePageWidth = () => useWindowDimensions().width;
