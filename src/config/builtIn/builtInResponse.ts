/*
 * Wraps pages and settings in the envelope of the former endpoint. What differs between guests and
 * signed-in users comes in through `Parts`; the rest, such as menus and feature control, is the
 * same for both.
 */
import { LAYOUT_CONFIG } from 'src/environments/builtInPages';
import { ENV_CONFIG } from 'src/environments/envConfig';
import { FEATURE_CONTROL } from 'src/environments/featureControl';
import type { ApiConfig, AppConfiguration, AppSettings } from '../types';
import type { BuiltInContent, BuiltInPage, BuiltInResponse } from './builtInTypes';
import { menus } from './menus';

interface Parts {
  pages: readonly BuiltInPage[];
  api: ApiConfig;
  app: AppSettings;
  transactionId: string;
  serverTimeMs: number;
}

export function builtInResponse({ pages, api, app, transactionId, serverTimeMs }: Parts): BuiltInResponse {
  // The declared type makes the compiler check the pages and menus here, since the cast below
  // switches that check off.
  const content: BuiltInContent = { configs: pages, ...menus };
  return {
    success: true,
    data: {
      // The built-in pages have an older format than `content_config` requires. The cast is safe, because nothing reads
      // these pages.
      content_config: content as unknown as AppConfiguration['content_config'],
      api_config: api,
      is_local_environment: false,
      app_config: app,
      feature_control: FEATURE_CONTROL,
      layout_config: LAYOUT_CONFIG,
      streams: {},
      languages: [],
      lastUpdate: null,
      envConfiguration: ENV_CONFIG('PROD'),
    },
    err: null,
    transaction_id: transactionId,
    servertime: serverTimeMs,
  };
}
