import type { DRMType, ReactVideoSource } from 'react-native-video';
import { toUriSource } from './toUriSource';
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
    // The result can also be undefined, although the type says otherwise. The component then reports an error by
    // itself, as it should.
    getLicense: (spc, contentId, _licenseUrl, keyUrl) => drm.getLicense(spc, contentId, keyUrl) as Promise<string>,
  };
}

/**
 * Android's player stops loading at `maxBufferMs`, and only continues once less than `minBufferMs` is left. A film would
 * then stop in a tunnel, although more of it could have been loaded. With the same value for both, it always loads on.
 */
const keepFull = (config: VideoBufferConfig): VideoBufferConfig => ({ ...config, minBufferMs: config.maxBufferMs });

/**
 * Converts a source to the form that the video component needs on phones. It includes the settings for DRM and
 * buffering, because the component must know them before it opens the source.
 */
export function toNativeSource(
  source: VideoSource,
  drm: VideoDrm | undefined,
  bufferConfig: VideoBufferConfig | undefined,
): ReactVideoSource | undefined {
  // A file of the build is a number, which the component accepts as an address.
  if (typeof source === 'number') return { uri: source as unknown as string };
  // Takes only these two fields from the source. If it also had `headers`, the component would send them to the
  // stream's host with every segment.
  const { uri, type } = toUriSource(source);
  if (!uri) return undefined;
  return { uri, type, drm: drm && toNativeDrm(drm), bufferConfig: bufferConfig && keepFull(bufferConfig) };
}
