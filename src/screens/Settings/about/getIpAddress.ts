import { buildSettings } from 'src/environments/buildSettings';
import { warn } from 'src/platform/logger';
import { httpClient } from 'src/services/http/httpClient';
import { record, text } from 'src/services/records/readers';

const readEcho = record({ ip: text });

const headers = { 'Content-Type': 'application/json', Accept: 'application/json' };

/** Returns the IP address of this device as the internet sees it, or undefined if it can't be found out. */
export async function getIpAddress(): Promise<string | undefined> {
  try {
    const { status, data } = await httpClient.get(buildSettings.IP_ECHO_URL, { headers });
    return status === 200 ? readEcho(data)?.ip : undefined;
  } catch (error) {
    warn('getIpAddress', error);
    return undefined;
  }
}
