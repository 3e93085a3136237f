interface TizenNetwork {
  readonly NetworkActiveConnectionType: { readonly DISCONNECTED: unknown; readonly WIFI: unknown };
  readonly NetworkState: { readonly GATEWAY_DISCONNECTED: unknown };
  getActiveConnectionType(): unknown;
  getWiFiSsid(): string;
  addNetworkStateChangeListener?(listener: (state: unknown) => void): void;
  getWifiFrequency?(onSuccess: (frequency: number) => void, onError: () => void): void;
  getWiFiSignalStrengthLevel?(): unknown;
}

interface TizenProductInfo {
  isUdPanelSupported(): boolean;
  getRealModel(): string;
  getModelCode(): string;
  getFirmware(): string;
  getDuid(): string;
}

interface TizenWebApis {
  readonly productinfo?: TizenProductInfo;
  readonly network?: TizenNetwork;
  readonly avplay?: { setStreamingProperty(name: string, value: string): void };
}

export const tizenWebApis = (): TizenWebApis | undefined => (globalThis as { webapis?: TizenWebApis }).webapis;

const WAIT_MS = 50;
const MAX_ATTEMPTS = 101;

/**
 * Waits up to five seconds for one of the television's APIs: they appear once the script of `loadTizenScript` has run.
 */
export async function checkApi<Name extends keyof TizenWebApis>(name: Name): Promise<NonNullable<TizenWebApis[Name]>> {
  for (let test = 1; ; test += 1) {
    const api = tizenWebApis()?.[name];
    if (api) return api;
    if (test === MAX_ATTEMPTS) throw new Error(`The television offers no ${name}`);
    await new Promise((resolve) => setTimeout(resolve, WAIT_MS));
  }
}

/**
 * Loads the script that adds the television's APIs. The television replaces `$WEBAPIS` in the address by the script's
 * location.
 */
export const loadTizenScript = (): Promise<void> =>
  new Promise((resolve, reject) => {
    const script = document.createElement('script');
    script.src = '$WEBAPIS/webapis/webapis.js';
    script.onload = () => {
      console.log('[Tizen] Script loaded');
      resolve();
    };
    script.onerror = () => {
      console.error('[Tizen] Script load failed!');
      reject(new Error('The script of the television did not load'));
    };
    document.head.appendChild(script);
  });
