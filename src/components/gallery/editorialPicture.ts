import { getUrlForImage } from 'src/components/images/getUrlForImage';
import { getModuleStyle } from 'src/config/cardGeometry';
import type { EditorialItem } from 'src/config/types';
import { EXTRA_IMAGE_SIZE_NAMES } from 'src/environments/builtInPages';

/** Returns the address of the picture that a phone shows in the gallery for a configured item. */
export const editorialPicture = ({ style }: EditorialItem) =>
  getUrlForImage(style.background_image, getModuleStyle(EXTRA_IMAGE_SIZE_NAMES.GALLERY_PORTRAIT), true);
