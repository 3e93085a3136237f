import { engineFailure } from './engineFailure';

it.each([
  ['an engine that cannot reach the stream', { errorCode: '22001' }, { errorCode: 2001 }],
  ["the component's own failure", { errorCode: '3003' }, { errorCode: '3003' }],
  ["iOS's failure", { code: -11800 }, { code: -11800 }],
])('gives %s the code that the client knows', (_, error, known) => {
  expect(engineFailure({ error })).toEqual({ error: known });
});
