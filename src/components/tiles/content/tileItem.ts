import { getUrlForImage } from 'src/components/images/getUrlForImage';
import { getModuleStyle } from 'src/config/cardGeometry';
import type { EditorialItem } from 'src/config/types';
import { isEditorialMetadata } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';

export type TileItem = ContentMetadata | EditorialItem;

/** What a tile reads, whichever of the two kinds an item is. */
type TileFields = Omit<ContentMetadata, 'type'> &
  Partial<Pick<EditorialItem, 'type' | 'subtitle' | 'style'>> & { imageUrl?: string };

export const tileFields = (item: TileItem) => item as TileFields;

/** The address of a tile's picture. Grids ask for the same pictures as rows: most are there already. */
export function tilePicture(item: TileItem, templateName?: string): string | undefined {
  const { images, style, imageUrl } = tileFields(item);
  const url = images?.sizedImage ?? images?.cover_2_3 ?? (style?.background_image || imageUrl);
  return getUrlForImage(url, getModuleStyle(templateName).stripe, isEditorialMetadata(item));
}
