import { until } from './until';

test('what is there after some steps is given', async () => {
  let steps = 0;
  const step = async () => steps++;
  expect(await until('the third step', () => steps === 3 && 'here', { step })).toBe('here');
});

test.each([
  ['nothing to see', () => false],
  ['no answer', () => new Promise<boolean>(() => {})],
])('a wait with %s ends, and says what it was for', async (_, look) => {
  const wait = until('snow in July', look, { timeoutMs: 50 });
  await expect(wait).rejects.toThrow('Waited 0.05 s in vain for snow in July');
});
