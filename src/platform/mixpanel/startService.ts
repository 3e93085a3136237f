import MixpanelMain from 'mixpanel-react-native/javascript/mixpanel-main';
import { MixpanelNetwork } from 'mixpanel-react-native/javascript/mixpanel-network';
import { phoneSettings } from 'src/environments/phoneSettings';
import { keyValueStorage } from '../keyValueStorage';

/**
 * The library sends what waits every ten seconds, whether or not the last round has ended. After an outage all rounds would
 * send the same events, and each would then drop as many from the queue, unsent ones among them.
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

/** Starts the library's part in plain JavaScript: its front drops the promises that tell when a step is done. */
export async function startService(key: string): Promise<MixpanelMain> {
  const service = new MixpanelMain(key, false, keyValueStorage);
  await service.initialize(key, false, false, {}, phoneSettings.MIXPANEL_URL);
  return service;
}
