import { CARD_GAP, PAGE_MARGIN } from 'src/components/theme/pageMargin';
import { isChannelDataSource } from 'src/config/dataSourceKinds';
import type { CardGeometry, DataSource } from 'src/config/types';
import { isTablet, screenWidth } from 'src/platform/screen/scaling';

interface GridRoom {
  pageWidth: number;
  /** At each side of the page. */
  margin?: number;
  datasource?: DataSource;
  template?: string;
}

/** Channels and posters are small. A page wider than the first screen has more columns, not larger cards. */
export function gridColumns({ pageWidth, margin = PAGE_MARGIN, datasource, template }: GridRoom) {
  const isSmall = isChannelDataSource(datasource) || template === 'PORTRAIT';
  const onScreen = (isTablet ? 4 : 2) * (isSmall ? 1.5 : 1);
  const columns = Math.max(Math.round((onScreen * pageWidth) / screenWidth), 1);
  return { columns, columnWidth: (pageWidth - 2 * margin) / columns };
}

/** The card as wide as its column lets it: banners are made for a row of their own. */
export function cardInColumn(card: Partial<CardGeometry> | undefined, columnWidth: number): Partial<CardGeometry> {
  const room = columnWidth - CARD_GAP;
  const { width = room, height, ...shape } = card ?? {};
  return { ...shape, width: Math.min(width, room), height: width > room ? undefined : height };
}
