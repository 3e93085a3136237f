import { warn } from 'src/platform/logger';
import { httpClient } from 'src/services/http/httpClient';

interface Playlist {
  text: string;
  /** The playlist's address after all redirects. The addresses in the playlist are relative to it. */
  address: string;
}

/** Downloads an HLS playlist. Returns undefined if this fails, and logs the failure with the texts of `purpose`. */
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
