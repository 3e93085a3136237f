import type { ApiConfig, AppConfiguration, ContentConfig } from 'src/config/types';
import { buildSettings } from 'src/environments/buildSettings';
import { correctVersion } from 'src/services/device/deviceInfo';
import { httpClient } from 'src/services/http/httpClient';

interface ConfigRequest {
  isGuest?: boolean;
  /** The configuration in the store. */
  config?: { content?: Partial<ContentConfig>; api: Partial<ApiConfig> };
}

const url = `${buildSettings.CC_URL.replace(/\/$/, '')}/api/config/v2`;

const headers = {
  'x-operating-system': 'react-native',
  'x-device-type': 'mobile',
  'x-operating-system-version': 'x.x.x.x',
  'x-client-app-version': correctVersion,
};

const hasMembers = (value: unknown) => typeof value === 'object' && value !== null && Object.keys(value).length > 0;

/**
 * Loads the whole configuration from the service's former endpoint, or returns the built-in one. An empty object means
 * that the store already has the built-in one. Nothing in the client calls this function any more, because the
 * configuration library loads the configuration.
 */
export async function getConfigData({ isGuest = false, config }: ConfigRequest): Promise<Partial<AppConfiguration>> {
  const filters = ['build_mode[tavorin]', ...(isGuest ? ['app_mode[Guest]'] : [])];
  try {
    const response = await httpClient.get(url, { headers, params: { customFilters: filters.join(',') } });
    const { data } = (response.data ?? {}) as { data?: Partial<AppConfiguration> };
    if (data && hasMembers(data.content_config)) return data;
  } catch {
    // Use the built-in configuration, as after an unusable response.
  }
  return localData(isGuest, config);
}

async function localData(isGuest: boolean, config: ConfigRequest['config']): Promise<Partial<AppConfiguration>> {
  const { data } = isGuest
    ? (await import('src/config/builtIn/builtInGuestConfig')).builtInGuestConfig
    : (await import('src/config/builtIn/builtInConfig')).builtInConfig;
  const isInStore = hasMembers(config?.content) && config?.api.config_id === data.api_config.config_id;
  return isInStore ? {} : data;
}
