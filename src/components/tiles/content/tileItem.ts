import { getUrlForImage } from 'src/components/images/getUrlForImage';
import { getModuleStyle } from 'src/config/cardGeometry';
import type { EditorialItem } from 'src/config/types';
import { isEditorialMetadata } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';

export type TileItem = ContentMetadata | EditorialItem;

/** All fields that a tile reads. Some of them exist only in content, others only in editorial items. */
type TileFields = Omit<ContentMetadata, 'type'> &
  Partial<Pick<EditorialItem, 'type' | 'subtitle' | 'style'>> & { imageUrl?: string };

export const tileFields = (item: TileItem) => item as TileFields;

/**
 * Returns the address of a tile's picture. Grids request the same sizes as rows, because most of these pictures are
 * already cached.
 */
export function tilePicture(item: TileItem, templateName?: string): string | undefined {
  const { images, style, imageUrl } = tileFields(item);
  const url = images?.sizedImage ?? images?.cover_2_3 ?? (style?.background_image || imageUrl);
  return getUrlForImage(url, getModuleStyle(templateName).stripe, isEditorialMetadata(item));
}
