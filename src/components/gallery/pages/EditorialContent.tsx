import { getUrlForImage } from 'src/components/images/getUrlForImage';
import { getModuleStyle } from 'src/config/cardGeometry';
import type { EditorialItem } from 'src/config/types';
import { EXTRA_IMAGE_SIZE_NAMES } from 'src/environments/builtInPages';
import { translateTitle } from 'src/services/locale/translationSetup';
import { useTranslate } from 'src/services/locale/useTranslate';
import type { GalleryContentProps } from './GalleryPageProps';
import { PhonePicture } from './PhonePicture';
import { useEditorialPress } from './useGalleryPress';

/** A gallery page on a phone, for an item that the operator has configured. */
export function EditorialContent({ item, pageStyle, onLoadEnd, ...place }: GalleryContentProps<EditorialItem>) {
  useTranslate();
  const press = useEditorialPress({ item, ...place });
  const size = getModuleStyle(EXTRA_IMAGE_SIZE_NAMES.GALLERY_PORTRAIT);
  return (
    <PhonePicture
      picture={getUrlForImage(item.style.background_image, size, true)}
      logo={item.style.logo}
      title={translateTitle(item.title)}
      backgroundColor={pageStyle.backgroundColor}
      onPress={press}
      onBlurLoadEnd={onLoadEnd}
    />
  );
}
