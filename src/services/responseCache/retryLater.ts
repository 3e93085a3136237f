import { appState } from 'src/platform/appState';
import { onForeground } from 'src/platform/appState/onForeground';
import { TimeUnit } from 'src/services/time/TimeUnit';

const RETRY_AFTER_MS = TimeUnit.MINUTES.toMillis(1);

const pendingRetries = new Map<string, () => unknown>();
let timer: ReturnType<typeof setTimeout> | undefined;
let isListening = false;

/**
 * Repeats a failed request after a minute, or earlier if the viewer leaves the client and returns. If the client is in
 * the background when the minute is over, the request waits until the viewer returns. `request` runs only once: if it
 * fails again, call this function again. A later request with the same name replaces the earlier one.
 */
export function retryLater(name: string, request: () => unknown) {
  pendingRetries.set(name, request);
  timer ??= setTimeout(onTime, RETRY_AFTER_MS);
  if (isListening) return;
  isListening = true;
  onForeground(runRetries);
}

/**
 * Repeats a waiting request at once, because the viewer needs its result now. Does nothing if no request of that name
 * is waiting.
 */
export function retryNow(name: string) {
  const request = pendingRetries.get(name);
  pendingRetries.delete(name);
  void request?.();
}

/** Drops all waiting requests. Call this when the user signs out, because the requests were sent for that user. */
export function cancelRetries() {
  pendingRetries.clear();
  clearTimeout(timer);
  timer = undefined;
}

function onTime() {
  timer = undefined;
  // In the background, the requests wait until the viewer returns.
  if (appState.current() === 'active') runRetries();
}

function runRetries() {
  const waiting = [...pendingRetries.values()];
  cancelRetries();
  for (const request of waiting) void request();
}
