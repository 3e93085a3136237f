import { warn } from 'src/platform/logger';
import { readItems } from 'src/services/content/backendRecords';
import type { FavoriteTypes } from 'src/services/content/favorites';
import { parsePrograms } from 'src/services/content/parseLists';
import type { ContentMetadata } from 'src/services/content/types';
import { getFromDataSource, type ViewerRequest } from './getFromDataSource';

interface RelatedContentRequest extends ViewerRequest {
  itemId: string | undefined;
  itemType: FavoriteTypes;
}

/** What goes with an item. Nothing when it can't be had. */
export async function getRelatedContentData({
  dataSource,
  accessToken,
  itemId,
  itemType,
}: RelatedContentRequest): Promise<ContentMetadata[]> {
  try {
    const reply = await getFromDataSource(dataSource, {
      accessToken,
      path: { itemType, itemId },
    });
    return parsePrograms(readItems(reply));
  } catch (error) {
    warn('getRelatedContentData', error);
    return [];
  }
}
