import MixpanelMain from 'mixpanel-react-native/javascript/mixpanel-main';
import { MixpanelNetwork } from 'mixpanel-react-native/javascript/mixpanel-network';
import { phoneSettings } from 'src/environments/phoneSettings';
import { keyValueStorage } from '../keyValueStorage';

/**
 * Makes a request fail at once if an earlier one for the same queue is still running. The library sends its queue every
 * ten seconds, so during a network outage, two requests may contain the same events. When a request succeeds, the
 * library removes as many events from the front of the queue as the request contained. After the first request, these
 * are the sent events. After the second, they would be others, which were never sent.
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
