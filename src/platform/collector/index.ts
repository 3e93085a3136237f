import { buildSettings } from 'src/environments/buildSettings';
import { type Report, toLogs } from './toLogs';

type CollectedSystem = 'swrve' | 'mixpanel' | 'monitoring' | 'screenAnalytics' | 'audience' | 'npaw';

/** A start reports dozens of events: one request for each would hold up what the user waits for. */
const GATHERING_MS = 1000;

let waiting: Report[] = [];

/**
 * Sends what a vendor's client would have sent to its service to the operator's OpenTelemetry collector. It is lost when
 * nobody listens: reporting never disturbs the client. `name` says what happened and no ids, since collectors group by it.
 * Keys and tokens of the services stay out of `payload`.
 */
export function collect(system: CollectedSystem, type: string, name: string, payload: object = {}): void {
  if (!buildSettings.COLLECTOR_URL) return;
  if (waiting.length === 0) setTimeout(send, GATHERING_MS);
  waiting.push({ system, type, name, payload, timeMs: Date.now() });
}

function send() {
  const body = JSON.stringify(toLogs(waiting));
  waiting = [];
  fetch(`${buildSettings.COLLECTOR_URL.replace(/\/$/, '')}/v1/logs`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body,
  }).catch(() => {});
}
