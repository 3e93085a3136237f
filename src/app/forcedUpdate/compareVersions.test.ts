import { compareVersions } from './compareVersions';

test.each([
  ['3.5.4', '3.5.3', 1],
  ['3.5', '3.5.0', 0],
  ['3.10', '3.9', 1],
  ['3.5.4', '3.5.4', 0],
  ['4', '3.99.99', 1],
  ['3.5.x', '3.5.0', 0],
  ['3.5.0', '3.5.1', 0],
])('%s against %s gives %s', (first, second, result) => {
  expect(compareVersions(first, second)).toBe(result);
});
