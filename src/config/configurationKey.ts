import type { EnvConfiguration } from 'src/environments/types';
import { osName } from 'src/platform/os';

const PLACEHOLDER = '<apiKey>';

/** Returns the API key with which this platform requests its configuration. */
export const configurationKey = ({ CC_IOS_API_KEY, CC_ANDROID_API_KEY }: EnvConfiguration): string =>
  osName() === 'ios' ? CC_IOS_API_KEY : CC_ANDROID_API_KEY;

/**
 * Replaces the API key in an address by a placeholder. The addresses are stored on the device, where the key must not
 * be readable.
 */
export const withoutKey = (url: string, key: string): string => (key ? url.split(key).join(PLACEHOLDER) : url);

export const withKey = (url: string, key: string): string => url.split(PLACEHOLDER).join(key);
