import { secondsToTime } from 'src/services/time/secondsToTime';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';

const { ADD_PROGRESS_MULTIPLE, ADD_PROGRESS_SINGLE } = LANGUAGE_KEYS.PLAYER;

const ADD_NUMBER = '%ad_number%';
const ADD_TOTAL_NUMBER = '%ad_total_number%';
const ADD_REMAINING_TIME = '%ad_remaining_time%';

export interface AdCounterProps {
  numberOfAds: number;
  /** Counts from 1. */
  currentAd: number;
  /** The seconds until the end of the break. */
  adProgress?: number;
}

/** Returns a text such as "Ad 2 of 3 (0:15)". A number is left out if the translation has no placeholder for it. */
export function adCounterText(
  { numberOfAds, currentAd, adProgress = 0 }: AdCounterProps,
  translate: (key: string) => string,
): string {
  const remaining = secondsToTime(adProgress);
  if (numberOfAds <= 1) return translate(ADD_PROGRESS_SINGLE).replace(ADD_REMAINING_TIME, remaining);
  return translate(ADD_PROGRESS_MULTIPLE)
    .replace(ADD_NUMBER, String(currentAd))
    .replace(ADD_TOTAL_NUMBER, String(numberOfAds))
    .replace(ADD_REMAINING_TIME, remaining);
}
