import { useWindowDimensions } from 'react-native';

/** Whether the player has little room between the buttons in its middle and what stands above and below: on a lying phone. */
export const useIsLow = () => useWindowDimensions().height < 480;
