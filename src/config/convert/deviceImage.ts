import type { CCQCcImage } from 'src/config/libraryAliases';
import { deviceInfo } from 'src/platform/device';

/** The picture drawn for this class of device. One drawn for the other class never takes its place. */
export const getEditorialItemBackground = (image: CCQCcImage | null | undefined): string | null =>
  (deviceInfo.isTablet() ? image?.tablet : image?.mobile) || null;
