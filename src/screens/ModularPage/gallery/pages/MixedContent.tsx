import { getUrlForImage } from 'src/components/images/getUrlForImage';
import { getModuleStyle } from 'src/config/cardGeometry';
import { EXTRA_IMAGE_SIZE_NAMES } from 'src/environments/builtInPages';
import type { ContentMetadata } from 'src/services/content/types';
import type { GalleryContentProps } from './GalleryPageProps';
import { PhonePicture } from './PhonePicture';
import { useGalleryLogo } from './useGalleryLogo';
import { useContentPress } from './useGalleryPress';

/** A gallery page on a phone, for a film, series, programme or channel. */
export function MixedContent({ item, pageStyle, onLoadEnd, ...place }: GalleryContentProps<ContentMetadata>) {
  const press = useContentPress({ item, ...place });
  const { sizedImage, cover_16_9, gallery_16_9 } = item.images ?? {};
  const size = getModuleStyle(EXTRA_IMAGE_SIZE_NAMES.GALLERY_PORTRAIT);
  return (
    <PhonePicture
      picture={getUrlForImage(sizedImage ?? cover_16_9, size) ?? gallery_16_9}
      logo={useGalleryLogo(item)}
      title={item.title}
      backgroundColor={pageStyle.backgroundColor}
      onPress={press}
      onPictureLoadEnd={onLoadEnd}
    />
  );
}
