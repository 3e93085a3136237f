/*
 * Carries connect and disconnect notices from the device to subscribers over one of two channels.
 * In a browser window they travel as a `CustomEvent` on the global object; elsewhere
 * `windowlessListeners` is called directly. Adding and dispatching use the same host test, so both
 * ends agree on the channel. Either way a listener finds the status in `detail.status`.
 */
import { CUSTOM_EVENTS, SYSTEM_EVENTS } from './deviceConstants';

type NetworkEventStatus = typeof SYSTEM_EVENTS.CONNECT | typeof SYSTEM_EVENTS.DISCONNECT;

interface NetworkEventListener {
  handleEvent(event: { readonly detail?: { readonly status?: unknown } }): void;
}

interface EventHost {
  addEventListener(name: string, listener: object): void;
  removeEventListener(name: string, listener: object): void;
  dispatchEvent(event: object): unknown;
}

/**
 * The test covers `CustomEvent` too, because dispatching constructs one. It runs on each call, so
 * nothing is decided when the module loads.
 */
const inBrowserWindow = (): boolean =>
  typeof globalThis.addEventListener === 'function' &&
  typeof globalThis.dispatchEvent === 'function' &&
  typeof CustomEvent === 'function';

/** The listeners on hosts without browser events, such as phones. In a browser, `window` has the listeners. */
const windowlessListeners = new Set<NetworkEventListener>();

/**
 * The returned function removes the listener from the channel chosen here, without testing the
 * host again. Both channels keep a listener object only once, so after a double registration a
 * single removal ends both.
 */
export const addNetworkEventListener = (listener: NetworkEventListener): (() => void) => {
  if (!inBrowserWindow()) {
    windowlessListeners.add(listener);
    return () => void windowlessListeners.delete(listener);
  }
  const host = globalThis as unknown as EventHost;
  host.addEventListener(CUSTOM_EVENTS.NETWORK_EVENT, listener);
  return () => host.removeEventListener(CUSTOM_EVENTS.NETWORK_EVENT, listener);
};

export function dispatchNetworkEvent(status: NetworkEventStatus): void {
  const detail = { status };
  if (inBrowserWindow()) {
    globalThis.dispatchEvent(new CustomEvent(CUSTOM_EVENTS.NETWORK_EVENT, { detail }));
    return;
  }
  // Looping over a copy lets a listener remove itself or add another during the call without
  // changing who receives this event.
  for (const listener of [...windowlessListeners]) listener.handleEvent({ detail });
}

/** Forwards the browser's "online" and "offline" events as our own network events. The listeners are never removed. */
export function forwardBrowserNetworkEvents(): void {
  // On hosts without `addEventListener`, the optional call makes this function do nothing.
  globalThis.addEventListener?.('offline', () => dispatchNetworkEvent(SYSTEM_EVENTS.DISCONNECT));
  globalThis.addEventListener?.('online', () => dispatchNetworkEvent(SYSTEM_EVENTS.CONNECT));
}
