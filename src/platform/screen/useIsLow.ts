import { useWindowDimensions } from 'react-native';

/** Whether the window has little height, as on a lying phone. */
export const useIsLow = () => useWindowDimensions().height < 480;
