import { editorialPicture } from 'src/components/gallery/editorialPicture';
import type { EditorialItem } from 'src/config/types';
import { translateTitle } from 'src/services/locale/translationSetup';
import { useTranslate } from 'src/services/locale/useTranslate';
import type { GalleryContentProps } from './GalleryPageProps';
import { PhonePicture } from './PhonePicture';
import { useEditorialPress } from './useGalleryPress';

/** A gallery page on a phone, for an item that the operator has configured. */
export function EditorialContent({ item, pageStyle, onLoadEnd, ...place }: GalleryContentProps<EditorialItem>) {
  useTranslate();
  const press = useEditorialPress({ item, ...place });
  return (
    <PhonePicture
      picture={editorialPicture(item)}
      logo={item.style.logo}
      title={translateTitle(item.title)}
      backgroundColor={pageStyle.backgroundColor}
      onPress={press}
      onBlurLoadEnd={onLoadEnd}
    />
  );
}
