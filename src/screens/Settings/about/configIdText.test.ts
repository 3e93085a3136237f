import { configIdText } from './configIdText';

const updatedMs = new Date(2023, 10, 14, 23, 13).getTime();

test.each([
  [`Nordic (${updatedMs})`, 'Nordic (2023-11-14 23:13)'],
  ['Nordic (soon)', 'Nordic ()'],
  ['Nordic ()', 'Nordic ()'],
  [undefined, ''],
])('the configuration id %s is shown as %s', (id, text) => {
  expect(configIdText(id)).toBe(text);
});
