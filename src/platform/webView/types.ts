import type { StyleProp, ViewStyle } from 'react-native';

export interface WebPageViewProps {
  url: string;
  style?: StyleProp<ViewStyle>;
  /** Keeps nothing of the visit where the platform can: a browser's frame cannot. */
  incognito?: boolean;
  onNavigationChange?(url: string, isLoading: boolean): void;
  /** A page has begun to load, and `onLoadEnd` will follow. Android tells only once the server has answered. */
  onLoadStart?(): void;
  /** The page has loaded. */
  onLoad?(): void;
  /** Loading has ended, with or without a page. */
  onLoadEnd?(): void;
  onProgress?(url: string): void;
  onError?(code: number): void;
  onHttpError?(status: number): void;
}
