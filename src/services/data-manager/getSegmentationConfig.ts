import { warn } from 'src/platform/logger';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { jsonHeaders } from './getFromDataSource';

export interface Segments {
  SUBSCRIBED: string[];
  CONTENTDOMAIN: string[];
}

interface SegmentationRequest {
  url?: string;
  accessToken: string;
  entitlementTag: string;
}

/** The audience segments of the signed-in user; nothing when the back end knows none. */
export async function getSegmentationConfig({ url, accessToken, entitlementTag }: SegmentationRequest) {
  if (!url) return undefined;
  try {
    const { data } = await httpClient.get(url, {
      headers: { ...jsonHeaders, ...bearer(accessToken) },
      params: { entitlementTag },
    });
    return data?.segments ? readSegments(data.segments) : undefined;
  } catch (error) {
    warn('getSegmentationConfig', error);
    throw error;
  }
}

/** One value that is no text would fail the whole configuration where display conditions are compared. */
const texts = (list: unknown): string[] =>
  Array.isArray(list) ? list.filter((entry) => typeof entry === 'string') : [];

const readSegments = ({ SUBSCRIBED, CONTENTDOMAIN }: Record<string, unknown>): Segments => ({
  SUBSCRIBED: texts(SUBSCRIBED),
  CONTENTDOMAIN: texts(CONTENTDOMAIN),
});
