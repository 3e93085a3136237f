import { getUrlForImage } from 'src/components/images/getUrlForImage';
import { getModuleStyle } from 'src/config/cardGeometry';
import type { ItemImages } from 'src/services/content/types';

interface HeroImage {
  source?: string;
  resizeMode: 'cover' | 'contain';
}

/** The item's widest picture. A poster, the last resort, is shown whole. `sizeName` is a size of `getModuleStyle`. */
export function chooseHeroImage(
  { sizedImage, cover_16_9, cover_2_3 }: ItemImages = {},
  sizeName: string | undefined,
): HeroImage {
  const isWide = !!sizedImage || !!cover_16_9;
  const source = isWide ? (getUrlForImage(sizedImage, getModuleStyle(sizeName)) ?? cover_16_9) : cover_2_3;
  return { source: source?.replace('http://', 'https://'), resizeMode: isWide ? 'cover' : 'contain' };
}
