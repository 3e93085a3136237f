import { hasTitleBelow } from 'src/config/createModuleStyles';

interface TileKind {
  templateName?: string;
  isEditorial: boolean;
  isTablet: boolean;
}

/**
 * Returns where a tile shows its texts: below its picture, on its picture or nowhere. A poster needs no texts, because
 * its picture contains the title.
 */
export function tileLayout({ templateName, isEditorial, isTablet }: TileKind) {
  const isBanner = templateName === 'BANNER_XL' || templateName === 'BANNER_XXL';
  const isPhoneXlBanner = templateName === 'BANNER_XL' && !isTablet;
  return {
    isPhoneXlBanner,
    hasTextTitle: (isEditorial && !isBanner) || hasTitleBelow(templateName),
    hasOverlayMetadata: isBanner && !isPhoneXlBanner,
  };
}

const HEIGHT_WITHOUT_GEOMETRY = 190;
const NUMERAL_DIGIT_WIDTH = 60;

export const pictureHeight = (width?: number, aspectRatio?: number): number =>
  width && aspectRatio ? Math.round(width / aspectRatio) : HEIGHT_WITHOUT_GEOMETRY;

/** The width of the rank beside a tile of a top ten. */
export const numeralWidth = (index: number): number => String(index + 1).length * NUMERAL_DIGIT_WIDTH;
