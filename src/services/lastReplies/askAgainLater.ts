import { appState } from 'src/platform/appState';
import { onReturn } from 'src/platform/appState/onReturn';
import { TimeUnit } from 'src/services/time/TimeUnit';

const ASK_AGAIN_AFTER_MS = TimeUnit.MINUTES.toMillis(1);

const questions = new Map<string, () => unknown>();
let timer: ReturnType<typeof setTimeout> | undefined;
let isListening = false;

/**
 * Asks a service again that has failed: a minute later while the client is in use, or as soon as the viewer returns to it.
 * `ask` runs once; whoever fails again calls this again. A later question of the same name replaces the earlier one.
 */
export function askAgainLater(name: string, ask: () => unknown) {
  questions.set(name, ask);
  timer ??= setTimeout(onTime, ASK_AGAIN_AFTER_MS);
  if (isListening) return;
  isListening = true;
  onReturn(askNow);
}

/** For when the viewer wants what the service has not told yet. Does nothing where no question waits. */
export function askAgainNow(name: string) {
  const ask = questions.get(name);
  questions.delete(name);
  void ask?.();
}

/** For when the user signs out: the questions were asked for them. */
export function askNothingAgain() {
  questions.clear();
  clearTimeout(timer);
  timer = undefined;
}

function onTime() {
  timer = undefined;
  // In the background the questions wait for the viewer's return.
  if (appState.current() === 'active') askNow();
}

function askNow() {
  const waiting = [...questions.values()];
  askNothingAgain();
  for (const ask of waiting) void ask();
}
