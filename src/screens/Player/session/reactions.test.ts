import { createReactions, reaction } from './reactions';

test('a reaction that throws does not stop the others, and only runs again after its next change', () => {
  const state = { item: 'film', position: 0 };
  const runs: string[] = [];
  const reported: string[] = [];
  const reactions = createReactions(
    [
      reaction(
        () => [state.item],
        () => {
          runs.push(state.item);
          throw new Error(`no ${state.item}`);
        },
      ),
      reaction(
        () => {
          throw new Error('nothing to watch');
        },
        () => runs.push('never'),
      ),
      reaction(
        () => [state.position],
        () => runs.push(`at ${state.position}`),
      ),
    ],
    (error) => reported.push((error as Error).message),
  );
  reactions.settle();
  state.position = 1;
  reactions.settle();
  state.item = 'series';
  reactions.settle();
  expect(runs).toEqual(['film', 'at 0', 'at 1', 'series']);
  expect(reported).toEqual(['no film', 'nothing to watch', 'no series']);
});
