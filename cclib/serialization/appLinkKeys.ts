import { orNull, text } from './recordDecoder';

/** Where an outside application is found, one key a store or platform. Item actions and menu items both carry them. */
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
