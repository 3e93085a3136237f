import { warn } from 'src/platform/logger';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { listOf, type Read, record, text, withDefault } from 'src/services/records/readers';
import { jsonHeaders } from './dataSource';

const names = withDefault(listOf(text), []);
export const readSegments = record({ SUBSCRIBED: names, CONTENTDOMAIN: names });
export type Segments = Read<typeof readSegments>;
const readSegmentation = record({ segments: readSegments });

interface SegmentationRequest {
  url?: string;
  accessToken: string;
  entitlementTag: string;
}

/** Loads the audience segments of the signed-in user. Undefined if the response contains none. */
export async function getSegmentationConfig({ url, accessToken, entitlementTag }: SegmentationRequest) {
  if (!url) return undefined;
  try {
    const { data } = await httpClient.get(url, {
      headers: { ...jsonHeaders, ...bearer(accessToken) },
      params: { entitlementTag },
    });
    return readSegmentation(data)?.segments;
  } catch (error) {
    warn('getSegmentationConfig', error);
    throw error;
  }
}
