import type { DataSource } from 'src/config/types';
import { warn } from 'src/platform/logger';
import { readNextEpisode } from 'src/services/content/backendRecords';
import { parseNextEpisode } from 'src/services/content/parseSeries';
import type { ContentMetadata } from 'src/services/content/types';
import { getFromDataSource } from './getFromDataSource';

/** The episode to play after this one, or nothing: playback then simply ends. */
export async function getNextEpisodeData({
  dataSource,
}: {
  dataSource: DataSource;
}): Promise<ContentMetadata | undefined> {
  try {
    const reply = await getFromDataSource(dataSource, {
      parameters: { imageContext: 'playNextLandscape' },
    });
    const item = readNextEpisode(reply)?.item;
    return item && parseNextEpisode(item);
  } catch (error) {
    warn('getNextEpisodeData', error);
    return undefined;
  }
}
