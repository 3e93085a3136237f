import { inOrder } from './inOrder';

test('a change waits for the one before it, also for one that fails', async () => {
  const sent: string[] = [];
  let refuse = () => {};
  const save = inOrder((answer: string) => {
    sent.push(answer);
    return new Promise<void>((_, reject) => {
      refuse = () => reject(new Error(answer));
    });
  });
  const first = save('no');
  void save('yes');
  await Promise.resolve();
  expect(sent).toEqual(['no']);
  refuse();
  await expect(first).rejects.toThrow('no');
  expect(sent).toEqual(['no', 'yes']);
});
