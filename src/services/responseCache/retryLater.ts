import { appState } from 'src/platform/appState';
import { onForeground } from 'src/platform/appState/onForeground';
import { reachability } from 'src/platform/reachability';
import { isOlderThan } from 'src/services/refresh/requestTimes';
import { TimeUnit } from 'src/services/time/TimeUnit';

const MINUTE_MS = TimeUnit.MINUTES.toMillis(1);
const MAX_PAUSE_MINUTES = 5;

interface Retry {
  /** Undefined while the request runs. If it fails again, `retryLater` sets it again before the next round. */
  request?: () => unknown;
  /** When the outage began for this request. */
  sinceMs: number;
  failedMs: number;
  roundsLeft: number;
}

const retries = new Map<string, Retry>();
let timer: ReturnType<typeof setTimeout> | undefined;
let isListening = false;
let isOffline = false;

/**
 * Repeats a failed request later, or when the viewer leaves the client and returns. If the client is in the background
 * when the time is over, the request waits until the viewer returns. `request` runs only once: if it fails again, call
 * this function again. A later request with the same name replaces the earlier one.
 *
 * The first pauses take a minute. Later ones take half as long as the outage has lasted, up to five minutes: a million
 * clients that ask every minute would keep an overloaded service down.
 */
export const retryLater = (name: string, request: () => unknown) => add(name, request, MAX_PAUSE_MINUTES);

/** Like `retryLater`, but all pauses take a minute. For the profiles, because they contain the children's age limits. */
export const retryEveryMinute = (name: string, request: () => unknown) => add(name, request, 1);

function add(name: string, request: () => unknown, maxPauseMinutes: number) {
  const failedMs = Date.now();
  // A failure without a connection says nothing about the back end.
  const sinceMs = (!isOffline && retries.get(name)?.sinceMs) || failedMs;
  const pauseMinutes = Math.floor((failedMs - sinceMs) / 2 / MINUTE_MS);
  const roundsLeft = Math.min(Math.max(pauseMinutes, 1), maxPauseMinutes);
  retries.set(name, { request, sinceMs, failedMs, roundsLeft });
  // The first round begins up to fifteen seconds earlier. Otherwise, all clients that have failed in the same moment would
  // also send their requests again in the same moment.
  startTimer(MINUTE_MS * (1 - Math.random() / 4));
  if (isListening) return;
  isListening = true;
  onForeground(onReturn);
  reachability.subscribe(({ isConnected }) => {
    isOffline = isConnected === false;
  });
}

/**
 * Repeats a waiting request at once, because the viewer needs its result now. Does nothing if no request of that name
 * is waiting.
 */
export function retryNow(name: string) {
  const retry = retries.get(name);
  if (retry) run(retry);
}

/** Drops all waiting requests. Call this when the user signs out, because the requests were sent for that user. */
export function cancelRetries() {
  retries.clear();
  clearTimeout(timer);
  timer = undefined;
}

/** All requests share one timer. If each had its own, the phone's radio would wake up for each of them. */
function startTimer(pauseMs = MINUTE_MS) {
  timer ??= setTimeout(onRound, pauseMs);
}

function onRound() {
  timer = undefined;
  // In the background, the requests wait until the viewer returns.
  if (appState.current() !== 'active') return;
  if (retries.size > 0) startTimer();
  for (const [name, retry] of [...retries]) {
    if (!retry.request) retries.delete(name);
    else if (--retry.roundsLeft <= 0 || isOffline) run(retry);
  }
}

/** During an outage, people return again and again to see whether it is over. So a return doesn't end the long pauses. */
function onReturn() {
  clearTimeout(timer);
  timer = undefined;
  if (retries.size > 0) startTimer();
  for (const [name, retry] of [...retries]) {
    // After a long absence, a failure belongs to another outage. Perhaps the phone is only connecting again.
    if (isOlderThan(retry.failedMs, MINUTE_MS * MAX_PAUSE_MINUTES)) retries.delete(name);
    run(retry);
  }
}

function run(retry: Retry) {
  const { request } = retry;
  retry.request = undefined;
  void request?.();
}
