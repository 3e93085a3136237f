import { buildSettings } from 'src/environments/buildSettings';
import { keptReports } from './keptReports';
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
  sendSoon({ system, type, name, payload, timeMs: Date.now() });
}

/** For what may end the run: it is kept on the device until the collector has it, which may be in a later run. */
export function collectSafely(system: CollectedSystem, type: string, name: string, payload: object): void {
  if (!buildSettings.COLLECTOR_URL) return;
  const report = { system, type, name, payload, timeMs: Date.now() };
  keptReports.add(report);
  sendSoon(report);
}

/** Sends what earlier runs have left, and at once: this run may end as early as they did. */
export function sendKeptReports(): void {
  if (buildSettings.COLLECTOR_URL && keptReports.all().length > 0) void send(keptReports.all());
}

function sendSoon(report: Report): void {
  if (!buildSettings.COLLECTOR_URL) return;
  if (waiting.length === 0) {
    setTimeout(() => {
      void send(waiting);
      waiting = [];
    }, GATHERING_MS);
  }
  waiting.push(report);
}

async function send(reports: readonly Report[]): Promise<void> {
  try {
    const { status } = await fetch(`${buildSettings.COLLECTOR_URL.replace(/\/$/, '')}/v1/logs`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(toLogs(reports)),
    });
    // What the collector refuses as wrong it would refuse again.
    if (status < 500 && status !== 429) keptReports.remove(reports);
  } catch {
    // Nobody listens.
  }
}
