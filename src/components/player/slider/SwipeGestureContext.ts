import { createContext } from 'react';
import type { PanGesture } from 'react-native-gesture-handler';

/** The gesture for swipes over the picture, on which the slider lies. A drag of the slider blocks this gesture. */
export const SwipeGestureContext = createContext<PanGesture | undefined>(undefined);
