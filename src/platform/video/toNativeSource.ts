import type { DRMType, ReactVideoSource } from 'react-native-video';
import { toAddress } from './toAddress';
import type { VideoBufferConfig, VideoDrm, VideoSource } from './types';

function toNativeDrm(drm: VideoDrm): ReactVideoSource['drm'] {
  if (drm.type === 'widevine') {
    const { licenseServer, sso } = drm;
    return { type: drm.type as DRMType, licenseServer, headers: { Authorization: `Bearer ${sso}` } };
  }
  return {
    type: drm.type as DRMType,
    certificateUrl: drm.certificateUrl,
    licenseServer: drm.licenseServer,
    // The component takes the absence of a licence for a failure of its own, as it should.
    getLicense: (spc, contentId, _licenseUrl, keyAddress) =>
      drm.getLicense(spc, contentId, keyAddress) as Promise<string>,
  };
}

/** The source as the phones' component takes it, with all that it wants to know before it opens it. */
export function toNativeSource(
  source: VideoSource,
  drm: VideoDrm | undefined,
  bufferConfig: VideoBufferConfig | undefined,
): ReactVideoSource | undefined {
  // A file of the build is a number, which the player takes in place of an address.
  if (typeof source === 'number') return { uri: source as unknown as string };
  // These two and no more: the component would send a source's `headers` to the stream's host, with every segment.
  const { uri, type } = toAddress(source);
  if (!uri) return undefined;
  return { uri, type, drm: drm && toNativeDrm(drm), bufferConfig };
}
