import { isEditorialMetadata } from 'src/services/content/typeGuards';
import { EditorialContent } from './EditorialContent';
import { endStartUp } from './endStartUp';
import type { GalleryPageProps } from './GalleryPageProps';
import { MixedContent } from './MixedContent';

/** A gallery page on a phone. */
export const PhoneView = ({ item, ...page }: GalleryPageProps) =>
  isEditorialMetadata(item) ? (
    <EditorialContent {...page} item={item} onLoadEnd={endStartUp} />
  ) : (
    <MixedContent {...page} item={item} onLoadEnd={endStartUp} />
  );
