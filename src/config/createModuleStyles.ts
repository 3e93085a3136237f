import { EXTRA_IMAGE_SIZE_NAMES } from 'src/environments/builtInPages';
import type { createDesignScale } from 'src/platform/screen/designScale';
import type { CCQCcModuleTemplate } from './libraryAliases';
import type { CardGeometry, ModuleStyle } from './types';

/** A size in the design, for phones and for tablets. */
type DesignSize = readonly [phone: number, tablet: number];

interface CardDesign {
  width: DesignSize;
  /** The width in the grid of a collection, if it differs from the width in a row. */
  collectionWidth?: DesignSize;
  /**
   * The height, which scales with the screen. A design without an `aspectRatio` gets the ratio of its width to this
   * height.
   */
  height?: DesignSize;
  fixedHeight?: DesignSize;
  aspectRatio?: number;
  borderRadius?: DesignSize;
  /** The size of the picture that we request from the image service, in pixels. */
  image: readonly [width: number, height: number];
  extras?: Pick<CardGeometry, 'hasSubTitle' | 'titleAlign'>;
  logo?: ModuleStyle['logo'];
  /** Whether the picture is upright. The back end has to crop the pictures for that. */
  isUpright?: readonly [onPhones: boolean, onTablets: boolean];
  /** Whether the card is a small poster, which contains the title. A grid has more columns of these. */
  isPoster?: true;
  /** Whether the title is below the picture. */
  hasTitleBelow?: true;
}

const GAP: DesignSize = [8, 16];
const CORNERS: DesignSize = [4, 4];
const small: DesignSize = [104, 132];
const UPRIGHT = [true, true] as const;

const landscape: CardDesign = { width: [216, 206], height: [122, 116], image: [600, 338] };

type CardTemplate = Exclude<CCQCcModuleTemplate['name'], 'GALLERY' | 'BUTTON' | 'UNKNOWN'>;

const cardDesigns: Readonly<Record<CardTemplate, CardDesign>> = {
  LANDSCAPE_M: {
    width: [216, 206],
    collectionWidth: [160, 206],
    aspectRatio: 16 / 9,
    image: [600, 338],
    hasTitleBelow: true,
  },
  LANDSCAPE_S: { width: small, fixedHeight: [59, 74], aspectRatio: 16 / 9, image: [408, 230], hasTitleBelow: true },
  PORTRAIT: { width: small, aspectRatio: 2 / 3, image: [748, 1120], isUpright: UPRIGHT, isPoster: true },
  SQUARE_SQUARED: { width: small, aspectRatio: 1, image: [384, 384], logo: { top: 4, right: 4 } },
  SQUARE_ROUNDED: {
    width: small,
    aspectRatio: 1,
    borderRadius: [10_000, 10_000],
    image: [384, 384],
    extras: { titleAlign: 'center' },
    logo: { top: 6, left: '20%' },
  },
  BANNER_XXL: {
    width: [280, 872],
    height: [480, 395],
    borderRadius: [12, 8],
    image: [2328, 1056],
    isUpright: [true, false],
    extras: { hasSubTitle: true },
  },
  BANNER_XL: { width: [328, 872], height: [122, 241], image: [2328, 646], extras: { hasSubTitle: true } },
  BANNER_L: { width: [216, 428], height: [122, 241], image: [1176, 662] },
  BANNER_M: { width: [160, 280], height: [90, 158], image: [1584, 892] },
  BANNER_S: { width: [160, 206], height: [280, 309], image: [566, 848], isUpright: UPRIGHT },
};

const designOf = (template = ''): CardDesign | undefined =>
  Object.hasOwn(cardDesigns, template) ? cardDesigns[template as CardTemplate] : undefined;

export const isPoster = (template: string | undefined) => !!designOf(template)?.isPoster;

export const isUpright = (template: string | undefined, isTablet: boolean) =>
  !!designOf(template)?.isUpright?.[isTablet ? 1 : 0];

export const hasTitleBelow = (template: string | undefined) => !!designOf(template)?.hasTitleBelow;

/** The sizes of pictures without a module template. */
const extraSizes: Readonly<Record<string, ModuleStyle>> = {
  [EXTRA_IMAGE_SIZE_NAMES.DETAIL_PAGE]: { width: 1080, height: 608, imageWidth: 1344, imageHeight: 1944 },
  [EXTRA_IMAGE_SIZE_NAMES.GALLERY_PORTRAIT]: { width: 608, height: 1080, imageWidth: 1344, imageHeight: 1944 },
  [EXTRA_IMAGE_SIZE_NAMES.GALLERY_LANDSCAPE]: { width: 1080, height: 608, imageWidth: 2400, imageHeight: 1352 },
};

type Scale = Pick<ReturnType<typeof createDesignScale>, 'widthPercentageToDP' | 'heightPercentageToDP'>;

/** Returns a function that returns the sizes of a template's cards on this type of device. */
export function createModuleStyles(isTablet: boolean, { widthPercentageToDP, heightPercentageToDP }: Scale) {
  const ofDevice = ([phone, tablet]: DesignSize) => (isTablet ? tablet : phone);

  function cardGeometry(design: CardDesign, width: DesignSize): CardGeometry {
    const { height, fixedHeight, aspectRatio, borderRadius = CORNERS, image } = design;
    const [imageWidth, imageHeight] = image;
    return {
      width: widthPercentageToDP(...width),
      ...(height && { height: heightPercentageToDP(...height) }),
      ...(fixedHeight && { height: ofDevice(fixedHeight) }),
      aspectRatio: aspectRatio ?? ofDevice(width) / ofDevice(height ?? width),
      borderRadius: ofDevice(borderRadius),
      marginRight: widthPercentageToDP(...GAP),
      imageWidth,
      imageHeight,
      ...design.extras,
    };
  }

  /** `name` is the name of a template or of an extra picture size. Any other name gives a landscape card. */
  return function getModuleStyle(name?: string): ModuleStyle {
    const key = name ?? '';
    const extraSize = Object.hasOwn(extraSizes, key) && extraSizes[key];
    if (extraSize) return { stripe: {}, ...extraSize };
    const design = designOf(key) ?? landscape;
    return {
      collection: cardGeometry(design, design.collectionWidth ?? design.width),
      stripe: cardGeometry(design, design.width),
      ...(design.logo && { logo: { ...design.logo } }),
    };
  };
}
