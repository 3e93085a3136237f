import { type RefObject, useSyncExternalStore } from 'react';
import type { VideoRef } from 'react-native-video';
import { videoWindow } from './videoWindow';

/** Lets a video go on in the small window when the user leaves the app. */
export function useVideoWindow(video: RefObject<VideoRef | null>, isWanted = false) {
  const isAllowed = useSyncExternalStore(videoWindow.onPermissionChange, videoWindow.isAllowed);
  return {
    isAllowed: isWanted && isAllowed,
    tellActive: (isActive: boolean) =>
      videoWindow.tellActive(isActive, () => void video.current?.exitPictureInPicture()),
  };
}
