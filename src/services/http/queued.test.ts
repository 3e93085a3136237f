import { queued } from './queued';

test('a change waits until the previous one is done, even if that one fails', async () => {
  const sent: string[] = [];
  let refuse = () => {};
  const save = queued((answer: string) => {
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
