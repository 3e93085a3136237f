import { orNull, text } from './recordDecoder';

/** The ids of another app, one key for each app store or platform. Item actions and menu items both have these keys. */
export const appLinkKeys = {
  androidPackageName: orNull(text),
  iOSDeepLink: orNull(text),
  webSmartTVPackageId: orNull(text),
  webURL: orNull(text),
  lgAppPackageName: orNull(text),
  samsungAppPackageName: orNull(text),
  lgLaunchParamsMethod: orNull(text),
  tizenStore: orNull(text),
};
