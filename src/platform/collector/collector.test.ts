import { collect } from '.';

test('what is reported together is sent together, and nobody need listen', async () => {
  jest.useFakeTimers();
  const send = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('nobody listens'));
  collect('swrve', 'event', 'App Open');
  collect('mixpanel', 'track', 'Log In', { a: 1 });
  await jest.advanceTimersByTimeAsync(1000);
  collect('swrve', 'event', 'Page View');
  await jest.advanceTimersByTimeAsync(1000);
  const names = send.mock.calls.map(([, options]) =>
    JSON.parse(String(options?.body)).events.map(({ name }: { name: string }) => name),
  );
  expect(names).toEqual([['App Open', 'Log In'], ['Page View']]);
  jest.useRealTimers();
});
