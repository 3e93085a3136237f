import { appState } from 'src/platform/appState';
import { onReturn } from 'src/platform/appState/onReturn';
import { TimeUnit } from 'src/services/time/TimeUnit';

const ASK_AGAIN_AFTER_MS = TimeUnit.MINUTES.toMillis(1);

const questions = new Map<string, () => unknown>();
let timer: ReturnType<typeof setTimeout> | undefined;
let isListening = false;

/**
 * Repeats a failed request after a minute, or earlier if the viewer leaves the client and returns. If the client is in
 * the background when the minute is over, the request waits until the viewer returns. `ask` runs only once: if it fails
 * again, call this function again. A later request with the same name replaces the earlier one.
 */
export function askAgainLater(name: string, ask: () => unknown) {
  questions.set(name, ask);
  timer ??= setTimeout(onTime, ASK_AGAIN_AFTER_MS);
  if (isListening) return;
  isListening = true;
  onReturn(askNow);
}

/**
 * Repeats a waiting request at once, because the viewer needs its result now. Does nothing if no request of that name
 * is waiting.
 */
export function askAgainNow(name: string) {
  const ask = questions.get(name);
  questions.delete(name);
  void ask?.();
}

/** Drops all waiting requests. Call this when the user signs out, because the requests were sent for that user. */
export function askNothingAgain() {
  questions.clear();
  clearTimeout(timer);
  timer = undefined;
}

function onTime() {
  timer = undefined;
  // In the background, the requests wait until the viewer returns.
  if (appState.current() === 'active') askNow();
}

function askNow() {
  const waiting = [...questions.values()];
  askNothingAgain();
  for (const ask of waiting) void ask();
}
