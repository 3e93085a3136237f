import type { EnvConfiguration } from 'src/environments/types';
import type { VideoDrm } from 'src/platform/video/types';
import { getLicenseStream } from 'src/services/data-manager/streams';

interface LicenseStreamRequest {
  streamId: string;
  drmType: VideoDrm['type'];
  /** The device's key request, as received from the video component. */
  spcString: string;
  accessToken: string;
  envConfig: Pick<EnvConfiguration, 'BASE_URL'>;
  /** The name of the key in the stream. */
  key?: string;
}

const LICENSE_PATHS: Record<VideoDrm['type'], string> = {
  widevine: '/drm/widevine/',
  fairplay: '/drm/fairplay/license/',
};

export const licenseUrl = (baseUrl: string, drmType: VideoDrm['type'], streamId: string) =>
  baseUrl + LICENSE_PATHS[drmType] + encodeURIComponent(streamId);

export const getLicenseStreamData = ({ streamId, drmType, envConfig, ...request }: LicenseStreamRequest) =>
  getLicenseStream({ ...request, url: licenseUrl(envConfig.BASE_URL, drmType, streamId) });
