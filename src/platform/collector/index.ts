import { buildSettings } from 'src/environments/buildSettings';
import { appState } from '../appState';
import { postJson } from '../postJson';
import { storedReports } from './storedReports';
import { type Report, toLogs } from './toLogs';

type CollectedSystem = 'swrve' | 'mixpanel' | 'monitoring' | 'screenAnalytics' | 'audience' | 'npaw';

/**
 * Reports are collected for this time and sent in one request. The client reports dozens of events when it starts, and
 * a request for each would slow down what the user waits for. During live television, it reports an event each second.
 */
const BATCH_MS = 10_000;

/**
 * Android sends only a limited number of requests to a host at once. Without a time limit, a collector that doesn't
 * respond would soon hold up the requests to the back end, if both have the same host. The limit is long, so that reports
 * also arrive over a slow connection.
 */
const REQUEST_TIMEOUT_MS = 30_000;

let waiting: Report[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * When the app goes to the background, other listeners report the end of the session, which takes them some promises.
 * The collector waits for this number of promises. It can't use a timer, because phones stop timers in the background.
 */
const AWAITED_PROMISES = 10;

appState.subscribe(async (state) => {
  if (state !== 'background') return;
  for (let count = 0; count < AWAITED_PROMISES; count++) await undefined;
  sendWaiting();
});

/**
 * Sends an event to the operator's OpenTelemetry collector, in place of a vendor's service. If the collector can't be
 * reached, the event is lost: a retry or an error could disturb the client. Collectors group events by `name`, so it
 * must not contain ids. Don't put keys or tokens into `payload`.
 */
export function collect(system: CollectedSystem, type: string, name: string, payload: object = {}): void {
  enqueue({ system, type, name, payload, timeMs: Date.now() });
}

/**
 * Sends an event about an error that may end the app. Unlike the events of `collect`, it is also stored on the device
 * until it has reached the collector, in this run or a later one.
 */
export function collectAndStore(system: CollectedSystem, type: string, name: string, payload: object): void {
  if (!buildSettings.COLLECTOR_URL) return;
  const report = { system, type, name, payload, timeMs: Date.now() };
  storedReports.add(report);
  enqueue(report);
}

/**
 * Sends the stored reports of earlier runs at once. It doesn't wait for `BATCH_MS`, because an app that crashes at
 * every start may end before that time is over, and would never send them.
 */
export function sendStoredReports(): void {
  if (buildSettings.COLLECTOR_URL && storedReports.all().length > 0) void send(storedReports.all());
}

function enqueue(report: Report): void {
  if (!buildSettings.COLLECTOR_URL) return;
  timer ??= setTimeout(sendWaiting, BATCH_MS);
  waiting.push(report);
  // Android runs no timers while the picture-in-picture window is open, and a match there would fill one huge request.
  if (report.timeMs - (waiting[0] ?? report).timeMs >= BATCH_MS) sendWaiting();
}

function sendWaiting(): void {
  clearTimeout(timer);
  timer = undefined;
  if (waiting.length > 0) void send(waiting);
  waiting = [];
}

async function send(reports: readonly Report[]): Promise<void> {
  try {
    const url = `${buildSettings.COLLECTOR_URL.replace(/\/$/, '')}/v1/logs`;
    const { status } = await postJson(url, toLogs(reports), REQUEST_TIMEOUT_MS);
    // Reports that the collector rejects as invalid are removed, too: it would reject them again.
    if (status < 500 && status !== 429) storedReports.remove(reports);
  } catch {
    // The collector can't be reached. Stored reports are sent again in the next run.
  }
}
