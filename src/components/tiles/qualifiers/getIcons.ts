import type { Icon } from 'src/components/images/createIcon';
import { getParentalRatingIcon } from 'src/components/images/getParentalRatingIcon';
import { catchupIcon, tvodIcon } from 'src/components/images/icons';
import { isCatchup } from 'src/services/content/airTimes';
import type { ContentMetadata } from 'src/services/content/types';

/** The places that show qualifier icons. */
export enum IconsLocation {
  PLAYER,
  DETAIL_PAGE,
  MINI_EPG_PROGRAM_PREVIEW,
  MINI_EPG_CHANNEL_CARDS,
  STRIPE_COLLECTION,
  GALLERY,
}

/** Video resolutions as width and height in pixels. Nothing uses them at present. */
export const VideoTypes = {
  SD: '720x480',
  HD: '1280x720',
  FULL_HD: '1920x1080',
  ULTRA_HD: '3840x2160',
} as const;

/**
 * Returns the icons that describe an item, in the order in which they are shown: the age rating, the sign for catch-up,
 * and the sign for a film that must be rented first.
 */
export function getIcons(
  location: IconsLocation,
  item: ContentMetadata | null | undefined,
  _resolution?: string,
  isTvodNotPurchased = false,
  isChannelPage = false,
): Icon[] {
  if (!item) return [];
  switch (location) {
    case IconsLocation.DETAIL_PAGE:
    case IconsLocation.GALLERY:
      return compact(getParentalRatingIcon(item.parental_rating), isCatchup(item) && catchupIcon);
    case IconsLocation.STRIPE_COLLECTION:
      return compact((isChannelPage || isCatchup(item)) && catchupIcon, isTvodNotPurchased && tvodIcon);
    default:
      return [];
  }
}

const compact = (...icons: (Icon | false | undefined)[]) => icons.filter((icon) => !!icon);
