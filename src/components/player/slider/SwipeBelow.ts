import { createContext } from 'react';
import type { PanGesture } from 'react-native-gesture-handler';

/** The swipe gesture of the picture below a slider. The slider blocks it during a drag. */
export const SwipeBelow = createContext<PanGesture | undefined>(undefined);
