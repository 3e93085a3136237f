import MixpanelMain from 'mixpanel-react-native/javascript/mixpanel-main';
import { MixpanelNetwork } from 'mixpanel-react-native/javascript/mixpanel-network';
import { phoneSettings } from 'src/environments/phoneSettings';
import { keyValueStorage } from '../keyValueStorage';

/**
 * Allows only one running request for each queue, and makes any other fail at once. Two requests at a time would
 * contain the same events, but the library would remove that number of events from the queue twice, and so lose events
 * that were never sent.
 */
function sendOneBatchAtATime(): void {
  const { sendRequest } = MixpanelNetwork;
  const underWay = new Set<string>();
  MixpanelNetwork.sendRequest = async (batch) => {
    const queue = `${batch.token} ${batch.endpoint}`;
    if (underWay.has(queue)) throw new Error('The last batch is still under way');
    underWay.add(queue);
    try {
      return await sendRequest(batch);
    } finally {
      underWay.delete(queue);
    }
  };
}

sendOneBatchAtATime();

/**
 * Starts the JavaScript part of the library directly. The library's main class would do so, too, but its methods don't
 * return the promises that tell when a step is done.
 */
export async function startService(key: string): Promise<MixpanelMain> {
  const service = new MixpanelMain(key, false, keyValueStorage);
  await service.initialize(key, false, false, {}, phoneSettings.MIXPANEL_URL);
  return service;
}
