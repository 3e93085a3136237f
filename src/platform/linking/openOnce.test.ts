import { openOnce } from './openOnce';

test('a double press opens an address once, a later one opens it again', async () => {
  jest.useFakeTimers();
  const open = jest.fn(async (_url: string) => {});
  const openUrl = openOnce(open);
  await Promise.all([openUrl('https://a'), openUrl('https://a'), openUrl('https://b')]);
  jest.advanceTimersByTime(1000);
  await openUrl('https://b');
  expect(open.mock.calls).toEqual([['https://a'], ['https://b'], ['https://b']]);
  jest.useRealTimers();
});
