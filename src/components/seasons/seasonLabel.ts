import type { SeasonEntry } from 'src/services/content/seasons';
import { noSeasonName } from 'src/services/content/seasons';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

export interface SeasonPickerProps {
  /** Never empty. */
  list: readonly SeasonEntry[];
  selected: number;
  onSelect: (season_no: number) => void;
  testID?: string;
}

export const isOtherEpisodes = ({ title, season_no }: SeasonEntry) => title === noSeasonName || !season_no;

/** Returns the name of a season: a text key for the group of episodes without a season, and the title for any other. */
export const seasonLabel = (season: SeasonEntry) =>
  isOtherEpisodes(season) ? UI_TEXT_KEYS.SCREEN_DETAIL_PROGRAM_SEASON_TAB_OTHER_EPISODE : season.title;

/** Returns the heading of the pickers, which is plural only if there are several seasons. */
export const seasonsHeading = (list: readonly SeasonEntry[]) =>
  list.length > 1 ? UI_TEXT_KEYS.SCREEN_DETAIL_SEASONS_TAB_SELECTOR : UI_TEXT_KEYS.SCREEN_DETAIL_SEASON_TAB_SELECTOR;
