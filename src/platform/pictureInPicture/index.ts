import { DeviceEventEmitter } from 'react-native';
import { nativeModule } from '../nativeModule';
import type { PictureInPicture } from './types';

const module = nativeModule<Omit<PictureInPicture, 'onModeChange' | 'onAction'>>('PipModule');

const onEvent = (event: string) => (listener: (value: number) => void) => {
  const subscription = DeviceEventEmitter.addListener(event, listener);
  return () => subscription.remove();
};

export const pictureInPicture: PictureInPicture = {
  setPipFlag: (isAllowed) => module?.setPipFlag(isAllowed),
  setPipPlayStatus: (isPlaying) => module?.setPipPlayStatus(isPlaying),
  setIsAdPlaying: (isAdPlaying) => module?.setIsAdPlaying(isAdPlaying),
  stopPip: () => module?.stopPip(),
  onModeChange: onEvent('PIP_MODE_CHANGE'),
  onAction: onEvent('PIP_ACTION'),
};
