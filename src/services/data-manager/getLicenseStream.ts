import { warn } from 'src/platform/logger';
import { bearer } from 'src/services/http/bearer';
import { plainHttpClient } from 'src/services/http/plainHttpClient';
import { record, text } from 'src/services/records/readers';
import { jsonHeaders } from './getFromDataSource';

const readLicense = record({ license: text });

interface LicenseRequest {
  url?: string;
  accessToken: string;
  /** What the player's DRM system asks the licence with. */
  spcString: string;
  key?: string;
}

export async function getLicenseStream({ url, accessToken, spcString, key }: LicenseRequest) {
  if (!url) return undefined;
  try {
    const response = await plainHttpClient.post(
      url,
      { spc: spcString, ...(key && { keyReference: key }) },
      { headers: { ...jsonHeaders, ...bearer(accessToken) } },
    );
    return readLicense(response.data)?.license;
  } catch (error) {
    warn('getLicenseStream', error);
    throw error;
  }
}
