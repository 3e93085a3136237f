import { httpClient } from 'src/services/http/httpClient';
import { required } from 'src/services/records/required';
import { dataSourceRequest, type ViewerRequest } from './getFromDataSource';

/** Replaces the whole list of favourite channels. */
export async function updateFavoritesChannels({
  dataSource,
  accessToken,
  channelIds,
}: ViewerRequest & { channelIds: string[] }): Promise<void> {
  const { url, options } = required(dataSourceRequest(dataSource, { accessToken }), 'address for the favourites');
  await httpClient.put(url, { channelIds }, options);
}
