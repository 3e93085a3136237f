import { until } from './until';

test('the result is returned as soon as there is one', async () => {
  let steps = 0;
  const step = async () => steps++;
  expect(await until('the third step', () => steps === 3 && 'here', { step })).toBe('here');
});

test.each([
  ['no result', () => false],
  ['no response', () => new Promise<boolean>(() => {})],
])('a wait with %s times out, and the error says what it was for', async (_, look) => {
  const wait = until('snow in July', look, { timeoutMs: 50 });
  await expect(wait).rejects.toThrow('Waited 0.05 s in vain for snow in July');
});
