import { builtInConfig } from 'src/config/builtIn/builtInConfig';
import { builtInGuestConfig } from 'src/config/builtIn/builtInGuestConfig';
import type { ContentConfig } from 'src/config/types';
import { connectStore } from 'src/store/connectStore';
import { getConfigData } from './configuration';

const respond = jest.fn();
const config = (config_id: string, content: Partial<ContentConfig> = { main_menu: [] }) => ({
  api: { config_id },
  content,
});

beforeEach(() => {
  const state = { config: { api: {} }, user: {}, profiles: {} };
  connectStore({ getState: () => state, dispatch: jest.fn(), subscribe: jest.fn() } as never);
  respond.mockReset().mockReturnValue({ data: { content_config: {} } });
  globalThis.fetch = jest.fn(async () => new Response(JSON.stringify(respond()))) as never;
});

test('requests the guest’s configuration from the configuration service', async () => {
  const data = { content_config: { configs: [] } };
  respond.mockReturnValue({ data });
  expect(await getConfigData({ isGuest: true })).toEqual(data);
  const url = new URL(jest.mocked(fetch).mock.lastCall?.[0] as string);
  expect(url.pathname).toBe('/api/config/v2');
  expect(url.searchParams.get('customFilters')).toBe('build_mode[tavorin],app_mode[Guest]');
});

test('without a usable response, the built-in configuration is returned, unless the store has it', async () => {
  const { config_id } = builtInConfig.data.api_config;
  expect(await getConfigData({})).toBe(builtInConfig.data);
  expect(await getConfigData({ isGuest: true })).toBe(builtInGuestConfig.data);
  expect(await getConfigData({ config: config('Main (5)') })).toBe(builtInConfig.data);
  expect(await getConfigData({ config: config(config_id, {}) })).toBe(builtInConfig.data);
  expect(await getConfigData({ config: config(config_id) })).toEqual({});
  respond.mockImplementation(() => {
    throw new Error('offline');
  });
  expect(await getConfigData({})).toBe(builtInConfig.data);
});
