import { buildSettings } from 'src/environments/buildSettings';

type CollectedSystem = 'swrve' | 'mixpanel' | 'monitoring' | 'screenAnalytics' | 'audience' | 'npaw';

/**
 * Posts what a vendor's client would have sent to its service, so that it can be seen. What is sent is lost when
 * nobody listens: reporting never disturbs the client. Keys and tokens of the services stay out of `payload`.
 */
export function collect(system: CollectedSystem, type: string, name: string, payload: object = {}): void {
  if (!buildSettings.COLLECTOR_URL) return;
  const body = JSON.stringify({ system, type, name, payload, time: Date.now() });
  fetch(buildSettings.COLLECTOR_URL, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body,
  }).catch(() => {});
}
