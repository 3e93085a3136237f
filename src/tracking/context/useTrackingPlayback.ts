import { useTracking } from './useTracking';

/** The player's name for `useTracking`. */
export const useTrackingPlayback = useTracking;
