import { getUrlForImage } from 'src/components/images/getUrlForImage';
import { getModuleStyle } from 'src/config/cardGeometry';
import type { ItemImages } from 'src/services/content/types';

interface HeroImage {
  source?: string;
  resizeMode: 'cover' | 'contain';
}

/**
 * Returns the item's wide picture, which fills its place. If there is only a poster, it is made small enough to be
 * visible as a whole. `sizeName` is the name of a size in `getModuleStyle`.
 */
export function chooseHeroImage(
  { sizedImage, cover_16_9, cover_2_3 }: ItemImages = {},
  sizeName: string | undefined,
): HeroImage {
  const isWide = !!sizedImage || !!cover_16_9;
  const source = isWide ? (getUrlForImage(sizedImage, getModuleStyle(sizeName)) ?? cover_16_9) : cover_2_3;
  return { source, resizeMode: isWide ? 'cover' : 'contain' };
}
