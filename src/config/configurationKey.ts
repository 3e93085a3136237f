import type { EnvConfiguration } from 'src/environments/types';
import { osName } from 'src/platform/os';

const PLACEHOLDER = '<apiKey>';

/** The key that the configuration service wants of this platform. */
export const configurationKey = ({ CC_IOS_API_KEY, CC_ANDROID_API_KEY }: EnvConfiguration): string =>
  osName() === 'ios' ? CC_IOS_API_KEY : CC_ANDROID_API_KEY;

/** Addresses of the configuration are kept on the device, where the key must not be readable. */
export const withoutKey = (address: string, key: string): string =>
  key ? address.split(key).join(PLACEHOLDER) : address;

export const withKey = (address: string, key: string): string => address.split(PLACEHOLDER).join(key);
