import type { DataSource } from 'src/config/types';
import { warn } from 'src/platform/logger';
import { isTablet } from 'src/platform/screen/scaling';
import { readChannels, readItems, readNowNext } from 'src/services/content/backendRecords';
import { MetadataTypes } from 'src/services/content/enumerations';
import { parseChannel, parseGallery, parsePrograms } from 'src/services/content/parseLists';
import type { StripeData } from 'src/services/content/types';
import { streamType } from 'src/services/locale/localeConstants';
import { getFromDataSource } from './getFromDataSource';
import { nowNextList } from './nowNextList';

interface GalleryRequest {
  dataSource: DataSource;
  type?: string;
  searchTerm?: string;
  entitlementTag?: string;
  offset?: number;
  limit?: number;
  language?: string;
  accessToken?: string;
}

/** Unlike a row's, the size is the data source's own, which may be a text. */
type GalleryData = Omit<StripeData, 'size'> & { size?: number | string };

/** A gallery's items, or nothing: a gallery that fails to load is not shown. */
export async function getGalleryData(request: GalleryRequest): Promise<GalleryData | undefined> {
  const { dataSource, type, searchTerm = '', entitlementTag = '', offset = 0, limit = 15, language = '' } = request;
  try {
    const reply = await getFromDataSource(dataSource, {
      parameters: {
        ...(searchTerm && { term: searchTerm }),
        entitlementTag,
        imageContext: isTablet ? 'listGalleryLandscape' : 'listGalleryPortrait',
        offset,
        limit,
        streamType,
        language,
        includeLte: true,
      },
      placeholders: { ':searchTerm': searchTerm, ':streamType': streamType },
      accessToken: request.accessToken,
    });
    return reply ? { size: dataSource.params?.size, ...galleryOf(type, reply) } : undefined;
  } catch (error) {
    warn('getGalleryData', error);
    return undefined;
  }
}

function galleryOf(type: string | undefined, reply: unknown): Omit<StripeData, 'size'> {
  if (type === MetadataTypes.TV_NOW_NEXT) return nowNextList(readNowNext(reply));
  if (type === MetadataTypes.TV_CHANNEL) {
    const { totalCount, channels } = readChannels(reply);
    return { total_items: totalCount, items: parseChannel(channels) };
  }
  const list = readItems(reply);
  return {
    total_items: list.totalCount,
    items: type === MetadataTypes.MIXED ? parsePrograms(list) : parseGallery(list),
  };
}
