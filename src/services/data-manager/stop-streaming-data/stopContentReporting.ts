import { warn } from 'src/platform/logger';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { type StreamSessionRequest, streamSessionUrl } from '../streamSessionUrl';

export async function stopContentReporting({ datasource, accessToken }: StreamSessionRequest) {
  const url = streamSessionUrl(datasource);
  if (!url) return undefined;
  try {
    const response = await httpClient.post(url, undefined, { headers: bearer(accessToken) });
    return response.data;
  } catch (error) {
    warn('stopContentReporting', error);
    throw error;
  }
}
