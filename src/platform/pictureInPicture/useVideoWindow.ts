import { type RefObject, useSyncExternalStore } from 'react';
import type { VideoRef } from 'react-native-video';
import { videoWindow } from './videoWindow';

/** Lets a video go on in the small window when the user leaves the app. */
export function useVideoWindow(video: RefObject<VideoRef | null>, isWanted = false) {
  const isAllowed = useSyncExternalStore(videoWindow.onPermissionChange, videoWindow.isAllowed);
  return {
    isAllowed: isWanted && isAllowed,
    tellActive(isActive: boolean) {
      // The component hands on only an answer that differs from the last one: this makes room for that of the next return.
      if (isActive) video.current?.restoreUserInterfaceForPictureInPictureStopCompleted(false);
      videoWindow.tellActive(isActive, () => void video.current?.exitPictureInPicture());
    },
    /** iOS keeps the small window until it hears that the player is back in its place, which it never left. */
    confirmReturn: () => video.current?.restoreUserInterfaceForPictureInPictureStopCompleted(true),
  };
}
