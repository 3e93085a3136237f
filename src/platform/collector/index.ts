import { buildSettings } from 'src/environments/buildSettings';

type CollectedSystem = 'swrve' | 'mixpanel' | 'monitoring' | 'screenAnalytics' | 'audience' | 'npaw';

/** A start reports dozens of events: one request for each would hold up what the user waits for. */
const GATHERING_MS = 1000;

let waiting: object[] = [];

/**
 * Posts what a vendor's client would have sent to its service, so that it can be seen. What is sent is lost when
 * nobody listens: reporting never disturbs the client. Keys and tokens of the services stay out of `payload`.
 */
export function collect(system: CollectedSystem, type: string, name: string, payload: object = {}): void {
  if (!buildSettings.COLLECTOR_URL) return;
  if (waiting.length === 0) setTimeout(send, GATHERING_MS);
  waiting.push({ system, type, name, payload, time: Date.now() });
}

function send() {
  const body = JSON.stringify({ events: waiting });
  waiting = [];
  fetch(buildSettings.COLLECTOR_URL, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body,
  }).catch(() => {});
}
