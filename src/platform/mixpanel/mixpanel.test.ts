import * as collector from 'src/platform/collector';
import { createMixpanel, type Mixpanel, type MixpanelProperties } from 'src/platform/mixpanel';

const TOKEN = '0123456789abcdef0123456789abcdef';

interface Sent {
  name: string;
  payload: MixpanelProperties;
}
let sent: Sent[] = [];

async function lastEvent() {
  // Reading the properties waits until all earlier events are sent.
  await createMixpanel(TOKEN).getSuperProperties();
  return sent.at(-1)!;
}

beforeEach(() => {
  sent = [];
  jest.spyOn(collector, 'collect').mockImplementation((_system, _type, name, payload = {}) => {
    sent.push({ name, payload: payload as MixpanelProperties });
  });
});

test('every event contains the registered properties, also with a new client and after a restart', async () => {
  createMixpanel(TOKEN).registerSuperProperties({ Platform: 'Android', 'Number of Visits': 1 });
  const later = createMixpanel(TOKEN);
  later.track('App Open', { Platform: 'iOS' });
  expect((await lastEvent()).payload).toMatchObject({ Platform: 'iOS', 'Number of Visits': 1 });

  let nextRun: Mixpanel | undefined;
  jest.isolateModules(() => {
    nextRun = require('src/platform/mixpanel').createMixpanel(TOKEN);
  });
  expect(await nextRun?.getSuperProperties()).toEqual({ Platform: 'Android', 'Number of Visits': 1 });
});

test('only the first event after the timer started contains the seconds since then', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(1_000);
  const client = createMixpanel(TOKEN);
  client.timeEvent('Video End');
  now.mockReturnValue(13_500);
  client.track('Video End');
  expect((await lastEvent()).payload.$duration).toBe(12.5);
  client.track('Video End');
  expect((await lastEvent()).payload).not.toHaveProperty('$duration');
  now.mockRestore();
});

test('events after a reset say nothing about the previous visitor, and the token is never sent', async () => {
  const client = createMixpanel(TOKEN);
  client.init();
  client.identify('user-1');
  client.registerSuperProperties({ 'User Type': 'Authenticated' });
  client.track('Log In');
  expect((await lastEvent()).payload.distinct_id).toBe('user-1');
  client.reset();
  client.track('App Open');
  const { payload } = await lastEvent();
  expect(payload.distinct_id).not.toBe('user-1');
  expect(payload).not.toHaveProperty('User Type');
  expect(JSON.stringify(sent)).not.toContain(TOKEN);
});
