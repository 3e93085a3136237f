import { warn } from 'src/platform/logger';
import { httpClient } from 'src/services/http/httpClient';

/** Downloads an HLS playlist. Returns undefined if this fails. */
export async function readPlaylist(address: string): Promise<string | undefined> {
  try {
    const { data } = await httpClient.get(address, { takesText: true });
    if (typeof data === 'string') return data;
    warn('DRM ERROR while parsing the track url:', data);
  } catch (error) {
    warn('DRM ERROR while getting the track url:', error);
  }
  return undefined;
}
