import { openUrl } from 'src/platform/linking';
import { isSafeToOpen } from './isSafeToOpen';

test.each([
  ['https://tavorin.example/help', true],
  ['com.skyvanta.go', true],
  ['otherapp://open?next=javascript:1', true],
  ['javascript:alert(1)', false],
  [' JavaScript:alert(1)', false],
  ['java\nscript:alert(1)', false],
  ['data:text/html,x', false],
  ['file:///etc/hosts', false],
  ['intent://x#Intent;end', false],
])('%j may be opened: %s', (url, safe) => {
  expect(isSafeToOpen(url)).toBe(safe);
});

test('a browser opens web addresses in a new tab and refuses what it cannot open', async () => {
  const open = jest.fn();
  Object.assign(globalThis, { open });
  await openUrl('https://tavorin.example/help');
  expect(open).toHaveBeenCalledWith('https://tavorin.example/help', '_blank', expect.stringContaining('noopener'));
  await expect(openUrl('com.skyvanta.go')).rejects.toThrow();
  await expect(openUrl('otherapp://open')).rejects.toThrow();
  expect(open).toHaveBeenCalledTimes(1);
});

test.each([
  ['?link=tavorin%3A%2F%2Faction%2Flogout&platform=ios', 'tavorin://action/logout', 'ios'],
  ['?link=https%3A%2F%2Fother.example', null, 'android'],
  ['', null, 'android'],
])('a page opened with %j was launched by %j on %s', async (search, link, os) => {
  Object.assign(globalThis, { location: { search } });
  await jest.isolateModulesAsync(async () => {
    expect(await require('src/platform/linking').getInitialUrl()).toBe(link);
    expect(require('src/platform/os').osName()).toBe(os);
  });
});
