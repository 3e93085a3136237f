import { warn } from 'src/platform/logger';
import { bearer } from 'src/services/http/bearer';
import { fillPath } from 'src/services/http/fillPath';
import { httpClient } from 'src/services/http/httpClient';
import type { QueryValue } from 'src/services/http/types';
import { url as readUrl, record } from 'src/services/records/readers';
import { selectEnvConfig } from 'src/store/config/selectors';
import { store } from 'src/store/core/store';
import { selectAccessToken, selectUserEntitlementTag } from 'src/store/user/selectors';

const readStream = record({ stream: record({ url: readUrl }) });

type StreamType = 'DASH' | 'HLS';

async function lookUp(path: string, id: string | undefined, query: Record<string, QueryValue>) {
  const url = id && fillPath(path, { id });
  if (!url || !query.streamType) return undefined;
  const state = store.getState();
  const { streamType, widevineLevel, ...rest } = query;
  try {
    const { data } = await httpClient.get(`${selectEnvConfig(state).BASE_URL}${url}`, {
      headers: { Accept: 'application/json', ...bearer(selectAccessToken(state)) },
      params: {
        streamType,
        entitlementTag: selectUserEntitlementTag(state),
        ...rest,
        widevineLevel: widevineLevel || undefined,
      },
    });
    return readStream(data)?.stream?.url || undefined;
  } catch (error) {
    // Only the message is logged, because the error object contains the user's token.
    warn('Error fetching psum url', error instanceof Error ? error.message : undefined);
    return undefined;
  }
}

/**
 * Requests the address from which this user's device can play a channel. Returns undefined if the request fails or the
 * response contains no address.
 */
export const getLivePsumUrl = (
  channelId: string | undefined,
  streamType: StreamType,
  widevineLevel?: string | null,
  startOver = false,
  airingId?: string,
) => lookUp('/playout/channel/:id', channelId, { streamType, startOver: String(startOver), airingId, widevineLevel });

/**
 * Requests the address at which a programme can be watched after its broadcast. Returns undefined if the request fails
 * or the response contains no address.
 */
export const getCatchupPsumUrl = (
  airingId: string | undefined,
  streamType: StreamType,
  widevineLevel?: string | null,
) => lookUp('/playout/catchup/:id', airingId, { streamType, widevineLevel });

const lookups = { getLivePsumUrl, getCatchupPsumUrl };

export const usePlayerPsum = () => lookups;
