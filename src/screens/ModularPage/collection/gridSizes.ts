import { CARD_GAP, PAGE_MARGIN } from 'src/components/theme/pageMargin';
import { isChannelDataSource } from 'src/config/dataSourceKinds';
import type { CardGeometry, DataSource } from 'src/config/types';
import { isTablet, screenWidth } from 'src/platform/screen/scaling';

/** Channels and posters are small. */
export function columnCount(datasource: DataSource, template?: string): number {
  const isSmall = isChannelDataSource(datasource) || template === 'PORTRAIT';
  return (isTablet ? 4 : 2) * (isSmall ? 1.5 : 1);
}

/** The card as wide as its column lets it: banners are made for a row of their own. */
export function cardInColumn(card: Partial<CardGeometry> | undefined, columns: number): Partial<CardGeometry> {
  const room = (screenWidth - 2 * PAGE_MARGIN) / columns - CARD_GAP;
  const { width = room, height, ...shape } = card ?? {};
  return { ...shape, width: Math.min(width, room), height: width > room ? undefined : height };
}
