import MixpanelMain from 'mixpanel-react-native/javascript/mixpanel-main';
import { MixpanelNetwork } from 'mixpanel-react-native/javascript/mixpanel-network';
import { MixpanelQueueManager } from 'mixpanel-react-native/javascript/mixpanel-queue';
import { phoneSettings } from 'src/environments/phoneSettings';
import { keyValueStorage } from '../keyValueStorage';
import { postJson } from '../postJson';

/** Long enough for a whole batch on a slow connection. */
const REQUEST_TIMEOUT_MS = 60_000;

/**
 * The largest number of waiting events. The library writes the whole queue to the device at each event. Without a
 * limit, a household whose network blocks the service would fill the storage that Android gives the client.
 */
const MAX_QUEUED = 500;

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

function limitQueues(): void {
  const { enqueue, getQueue, spliceQueue } = MixpanelQueueManager;
  MixpanelQueueManager.enqueue = async (token, type, data) => {
    const excess = getQueue(token, type).length + 1 - MAX_QUEUED;
    // Drops the oldest events after the first batch. That batch may be under way, and after a success the library
    // removes that number of events from the start of the queue. Some more events are dropped than necessary, because
    // each removal writes the whole queue again.
    if (excess > 0) await spliceQueue(token, type, BATCH_SIZE, excess + BATCH_SIZE);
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
