import { warn } from 'src/platform/logger';
import { httpClient } from 'src/services/http/httpClient';

interface Playlist {
  text: string;
  /** Where it was found in the end: what it names stands beside it. */
  address: string;
}

/** An HLS playlist, or nothing where there is none to read. The purposes name the failure in the developer's log. */
export async function readPlaylist(
  address: string,
  purpose: { getting: string; parsing: string },
): Promise<Playlist | undefined> {
  try {
    const { data, url } = await httpClient.get(address, { takesText: true });
    if (typeof data === 'string') return { text: data, address: url || address };
    warn(`DRM ERROR while parsing ${purpose.parsing}:`, data);
  } catch (error) {
    warn(`DRM ERROR while getting ${purpose.getting}:`, error);
  }
  return undefined;
}
