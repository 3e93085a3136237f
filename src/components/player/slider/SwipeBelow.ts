import { createContext } from 'react';
import type { PanGesture } from 'react-native-gesture-handler';

/** The swipe over the whole picture on which a slider stands. A drag of the slider keeps the finger from it. */
export const SwipeBelow = createContext<PanGesture | undefined>(undefined);
