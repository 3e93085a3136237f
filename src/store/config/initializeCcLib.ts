import {
  BaseIPPinger,
  type CCLib,
  CCLibBuilder,
  CCLogger,
  ConfigConfiguration,
  ConfigHeader,
  ConfigParam,
  ConfigType,
  FallbackConfiguration,
  LoggingLevel,
  RemoteConfiguration,
} from 'cclib/index';
import { configurationKey } from 'src/config/configurationKey';
import { FALLBACK_FILE_PROD, FALLBACK_FILE_STAG } from 'src/config/fallbackFiles';
import {
  AppApiResolver,
  AppCacheProvider,
  AppConditionResolver,
  AppFileReader,
  type Viewer,
} from 'src/config/hostAdapters';
import { buildSettings } from 'src/environments/buildSettings';
import type { EnvConfiguration } from 'src/environments/types';
import { osName } from 'src/platform/os';
import { correctVersion } from 'src/services/device/deviceInfo';

const headers = () => [
  new ConfigHeader('x-device-type', 'mobile'),
  new ConfigHeader('x-operating-system', osName()),
  new ConfigHeader('x-client-app-version', correctVersion),
];

function parameters(env: EnvConfiguration) {
  const apiKey = new ConfigParam('apiKey', configurationKey(env));
  return env.ENV === 'STAGE' ? [apiKey, new ConfigParam('now', String(Date.now()))] : [apiKey];
}

/**
 * Creates a configuration library. Each request needs a new one, because a library evaluates display conditions for the
 * viewer it was created with.
 */
export function initializeCcLib(env: EnvConfiguration, viewer: Viewer, previewMode?: boolean): CCLib {
  BaseIPPinger.defaultIp = buildSettings.INTERNET_PROBE_ADDRESS;
  const library = new CCLibBuilder(env.CC_URL)
    .setConfigPath(env.CC_CONFIG_PATH)
    .setApiResolver(new AppApiResolver(new CCLogger(LoggingLevel.ALL)))
    .setCacheResolver(new AppCacheProvider())
    .setFileReader(new AppFileReader())
    .setDisplayConditionResolver(new AppConditionResolver(viewer))
    .setPreview(previewMode)
    .setSafeMode(true)
    .build();
  library.registerConfig(
    new ConfigConfiguration(
      ConfigType.MAIN,
      new FallbackConfiguration(env.ENV === 'STAGE' ? FALLBACK_FILE_STAG : FALLBACK_FILE_PROD),
      new RemoteConfiguration(headers(), parameters(env)),
    ),
  );
  return library;
}
