import { configIdText } from './configIdText';

test.each([
  ['Nordic (1700000000000)', 'Nordic (2023-11-14 11:13)'],
  ['Nordic (soon)', 'Nordic ()'],
  ['Nordic ()', 'Nordic ()'],
  [undefined, ''],
])('the configuration %s reads %s in Oslo', (id, text) => {
  expect(configIdText(id)).toBe(text);
});
