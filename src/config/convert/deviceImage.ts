import type { CCQCcImage } from 'src/config/libraryAliases';
import { deviceInfo } from 'src/platform/device';

/** Returns the picture for this type of device, phone or tablet. A picture for the other type is never used instead. */
export const getEditorialItemBackground = (image: CCQCcImage | null | undefined): string | null =>
  (deviceInfo.isTablet() ? image?.tablet : image?.mobile) || null;
