import type { TileItem } from 'src/components/tiles/content/tileItem';
import type { PageStyling } from 'src/config/types';

export interface GalleryPageProps<Item = TileItem> {
  item: Item;
  pageStyle: PageStyling;
  /** The title of the page that contains the gallery. */
  prevScreen?: string;
  /** The gallery's title. */
  stripeTitle?: string;
}

/** The props of a page that reports when its picture has loaded. */
export interface GalleryContentProps<Item> extends GalleryPageProps<Item> {
  onLoadEnd: () => void;
}
