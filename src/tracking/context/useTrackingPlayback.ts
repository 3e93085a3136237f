import { useTracking } from './useTracking';

/** The player's way to send what is played. */
export const useTrackingPlayback = useTracking;
