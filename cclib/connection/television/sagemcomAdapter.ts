/*
 * Describes the device through the OIPF configuration object, and its network through the
 * browser's online flag and events. Where the object factory is absent, the texts fall back to
 * "N/A" and nothing throws.
 */
import { CONNECTION } from '../deviceConstants';
import { forwardBrowserNetworkEvents } from '../networkEvents';
import type { ConnectionStatus, PlatformInfo } from '../platformAdapter';

interface LocalSystem {
  readonly vendorName: string;
  readonly modelName: string;
  readonly softwareVersion: string;
  readonly serialNumber: string;
}

interface OipfGlobals {
  readonly oipfObjectFactory?: { createConfigurationObject(): { readonly localSystem: LocalSystem } };
}

/**
 * Creates a configuration object on each call, so nothing is cached. The result is undefined on
 * hosts without the factory.
 */
const localSystem = (): LocalSystem | undefined =>
  (globalThis as OipfGlobals).oipfObjectFactory?.createConfigurationObject().localSystem;

export async function SagemcomInfo(): Promise<PlatformInfo> {
  const system = localSystem();
  // The configuration fields used here include no year, so it is `NaN`, which isn't equal to any
  // number, not even itself.
  return {
    manufacturer: system?.vendorName ?? 'N/A',
    operatingSystem: system ? globalThis.navigator.platform : 'N/A',
    year: Number.NaN,
    model: system?.modelName ?? 'N/A',
    firmwareVersion: system?.softwareVersion ?? 'N/A',
  };
}

export const SagemcomUuid = (): string => localSystem()?.serialNumber ?? 'N/A';

export async function SagemcomConnectionStatus(): Promise<ConnectionStatus> {
  // Without a `navigator` the flag is undefined, which must stay apart from false: unknown is not
  // offline.
  const isOnline = globalThis.navigator?.onLine;
  if (isOnline === undefined) return { connectionType: CONNECTION.UNKNOWN, ssid: '' };
  // The flag doesn't tell cable from wireless, so any online device is reported as ETHERNET.
  return { connectionType: isOnline ? CONNECTION.ETHERNET : CONNECTION.DISCONNECTED, ssid: '' };
}

export const SagemcomNetworkEvents = forwardBrowserNetworkEvents;
