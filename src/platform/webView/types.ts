import type { StyleProp, ViewStyle } from 'react-native';

export interface WebPageViewProps {
  url: string;
  style?: StyleProp<ViewStyle>;
  /** Stores nothing about the visit. Browsers don't support this. */
  incognito?: boolean;
  onNavigationChange?(url: string, isLoading: boolean): void;
  /**
   * Called when a page begins to load. `onLoadEnd` always follows. On Android, this is only called once the server has
   * responded.
   */
  onLoadStart?(): void;
  /** Called when the page has loaded successfully. */
  onLoad?(): void;
  /** Called when loading has ended, successfully or not. */
  onLoadEnd?(): void;
  onProgress?(url: string): void;
  onError?(code: number): void;
  /** Called with the address that has responded with an error, which may be that of a redirect. */
  onHttpError?(status: number, url: string): void;
}
