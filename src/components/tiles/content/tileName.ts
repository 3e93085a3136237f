import { isCatchup } from 'src/services/content/airTimes';
import { ContentMarkers, getMarkerTextKey, markerWords } from 'src/services/content/contentMarker';
import { isPersonMetadata } from 'src/services/content/typeGuards';
import { translate } from 'src/services/locale/translationSetup';
import type { CoreContentRibbonProps } from './CoreContentRibbon';
import { tileFields } from './tileItem';
import { tileSubtitle, tileTitle } from './tileTexts';

/**
 * Returns a tile's name for screen readers, which read nothing else of the tile. It contains the rank, the title, when a
 * programme is broadcast and how long the item can still be watched. `expiresAt` is the end of a rental.
 */
export function tileName(tile: CoreContentRibbonProps, expiresAt?: string): string {
  const { item, index = 0, isTopTen } = tile;
  if (isPersonMetadata(item)) return `${item.first_name} ${item.last_name ?? ''}`.trim();
  return [isTopTen && index + 1, ...titles(tile), ...times(tile, expiresAt)].filter(Boolean).join(', ');
}

/** The title of an episode's series comes first, except in the list of that series. */
function titles({ item, isSeriesDetailPage, needsSeasonAndEpisodeIndicator }: CoreContentRibbonProps) {
  const fields = tileFields(item);
  const isNamedBySeries = !isSeriesDetailPage && fields.season_no && fields.episode_no;
  return [isNamedBySeries && fields.title, tileTitle(fields, needsSeasonAndEpisodeIndicator)];
}

/** What the badge on the tile says, and the times of a programme that has not ended. */
function times(tile: CoreContentRibbonProps, expiresAt?: string) {
  const fields = tileFields(tile.item);
  if (tile.hideContentMarker) return [tileSubtitle(fields, tile)];
  const { air_time_start: start = 0, air_time_end: end } = fields;
  const withTimes = tileSubtitle(fields, { isSportsPage: true });
  // The badge of a future programme is only a short form of its times.
  if (start * 1000 > Date.now()) return [withTimes];
  const marker = getMarkerTextKey(start, end, expiresAt, undefined, tile.isChannelPage || isCatchup(fields));
  const badge = marker?.textKey && `${marker.daysLeft ?? ''}${markerWords(marker, translate)}`;
  return [badge, marker?.textKey === ContentMarkers.NOW ? withTimes : tileSubtitle(fields, tile)];
}
