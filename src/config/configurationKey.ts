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
export const withoutKey = (address: string, key: string): string =>
  key ? address.split(key).join(PLACEHOLDER) : address;

export const withKey = (address: string, key: string): string => address.split(PLACEHOLDER).join(key);
