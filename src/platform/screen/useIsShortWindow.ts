import { useWindowDimensions } from 'react-native';

/** Whether the window has little height, as on a phone in landscape. */
export const useIsShortWindow = () => useWindowDimensions().height < 480;
