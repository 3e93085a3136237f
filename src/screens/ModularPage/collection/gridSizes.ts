import { CARD_GAP, PAGE_MARGIN } from 'src/components/theme/pageMargin';
import { isPoster } from 'src/config/createModuleStyles';
import { isChannelDataSource } from 'src/config/dataSourceKinds';
import type { CardGeometry, DataSource } from 'src/config/types';
import { isTablet, screenWidth } from 'src/platform/screen/scaling';

interface GridRoom {
  pageWidth: number;
  /** The margin on each side of the page. */
  margin?: number;
  datasource?: DataSource;
  template?: string;
}

/**
 * Returns the number of columns and their width. Channels and posters are small, so more of them fit. If the window has
 * become wider since the client started, there are more columns instead of larger cards.
 */
export function gridColumns({ pageWidth, margin = PAGE_MARGIN, datasource, template }: GridRoom) {
  const isSmall = isChannelDataSource(datasource) || isPoster(template);
  const onScreen = (isTablet ? 4 : 2) * (isSmall ? 1.5 : 1);
  const columns = Math.max(Math.round((onScreen * pageWidth) / screenWidth), 1);
  return { columns, columnWidth: (pageWidth - 2 * margin) / columns };
}

/** Limits the width of a card to that of its column. Banners, for example, are designed for a whole row. */
export function cardInColumn(card: Partial<CardGeometry> | undefined, columnWidth: number): Partial<CardGeometry> {
  const room = columnWidth - CARD_GAP;
  const { width = room, height, ...shape } = card ?? {};
  return { ...shape, width: Math.min(width, room), height: width > room ? undefined : height };
}
