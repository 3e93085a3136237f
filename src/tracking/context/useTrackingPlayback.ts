import { useTracking } from './useTracking';

/** The player calls `useTracking` by this name. */
export const useTrackingPlayback = useTracking;
