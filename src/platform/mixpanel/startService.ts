import MixpanelMain from 'mixpanel-react-native/javascript/mixpanel-main';
import { MixpanelNetwork } from 'mixpanel-react-native/javascript/mixpanel-network';
import { MixpanelQueueManager } from 'mixpanel-react-native/javascript/mixpanel-queue';
import { phoneSettings } from 'src/environments/phoneSettings';
import { keyValueStorage } from '../keyValueStorage';
import { postJson } from '../postJson';

/** Long enough for a whole batch on a slow connection. */
const REQUEST_TIMEOUT_MS = 60_000;

/**
 * The largest number of waiting events, and their largest size in characters. The library writes the whole queue to the
 * device at each event. Android gives the client 6 MB for everything that it stores, and refuses all that exceeds them,
 * such as the viewer's session. Without these limits, a household whose network blocks the service would fill that
 * storage. A limit to the number isn't enough, because each event lists all that was watched since the client started.
 */
const MAX_QUEUED = 500;
const MAX_QUEUED_LENGTH = 1_000_000;

/** The library sends this number of events in one request. */
const BATCH_SIZE = 50;

/**
 * Replaces the library's own function for requests, which waits for ever if the service doesn't respond. The library
 * repeats a failed batch after ten seconds, with the same ids.
 *
 * Allows only one running request for each queue, and makes any other fail at once. Two requests at a time would
 * contain the same events, but the library would remove that number of events from the queue twice, and so lose events
 * that were never sent.
 */
function sendOneBatchAtATime(): void {
  const underWay = new Set<string>();
  MixpanelNetwork.sendRequest = async ({ token, endpoint, data, serverURL }) => {
    const queue = `${token} ${endpoint}`;
    if (underWay.has(queue)) throw new Error('The last batch is still under way');
    underWay.add(queue);
    try {
      const { status } = await postJson(`${serverURL}${endpoint}?ip=1`, data, REQUEST_TIMEOUT_MS);
      // If `code` is 400, the library drops the first event, because the service would refuse it again.
      if (status !== 200) throw Object.assign(new Error(`The service responded with ${status}`), { code: status });
    } finally {
      underWay.delete(queue);
    }
  };
}

const lengths = new WeakMap<object, number>();

function lengthOf(event: object): number {
  const length = lengths.get(event) ?? JSON.stringify(event).length;
  lengths.set(event, length);
  return length;
}

const isWithinLimits = (events: object[]) =>
  events.length <= MAX_QUEUED && events.reduce((sum, event) => sum + lengthOf(event), 0) <= MAX_QUEUED_LENGTH;

function limitQueues(): void {
  const { enqueue, getQueue, spliceQueue } = MixpanelQueueManager;
  MixpanelQueueManager.enqueue = async (token, type, data) => {
    const queue = getQueue(token, type);
    // The first batch always stays. It may be under way, and after a success the library removes that number of events
    // from the start of the queue.
    const first = queue.slice(0, BATCH_SIZE);
    if (!isWithinLimits([...first, data])) return;
    // Drops the oldest of the other events, and a whole batch of them each time, because each removal writes the whole
    // queue again.
    let end = BATCH_SIZE;
    while (!isWithinLimits([...first, ...queue.slice(end), data])) end += BATCH_SIZE;
    if (end > BATCH_SIZE) await spliceQueue(token, type, BATCH_SIZE, end - BATCH_SIZE);
    await enqueue(token, type, data);
  };
}

/**
 * Makes waiting updates of a user's Mixpanel profile keep the id of that user. The library would give them the id of
 * the user who signs in next.
 */
function keepProfilesApart(): void {
  MixpanelQueueManager.identifyUserQueue = async () => [];
}

sendOneBatchAtATime();
limitQueues();
keepProfilesApart();

/**
 * Starts the JavaScript part of the library directly. The library's main class would do so, too, but its methods don't
 * return the promises that resolve when a step is done.
 */
export async function startService(key: string): Promise<MixpanelMain> {
  const service = new MixpanelMain(key, false, keyValueStorage);
  await service.initialize(key, false, false, {}, phoneSettings.MIXPANEL_URL);
  return service;
}
