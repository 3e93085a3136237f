import { test } from '@playwright/test';
import { findChromium } from '../../tools/chromium';
import { clientWithDemo } from './support/client';
import { isPlaying } from './support/player';

// Here, the browser allows no sound before the first press on a page, as a user's own browser does. Traces are off,
// because the browser takes the functions that record them for a press.
test.use({ launchOptions: { executablePath: findChromium() }, trace: 'off' });

const client = clientWithDemo();

test('a film that a link opens starts muted, and gets its sound with the first press', async () => {
  await client.openSignedIn();
  await client.context().addInitScript(() => {
    const onPlaying = ({ target }: Event) => (target as HTMLVideoElement).muted && console.log('playing muted');
    addEventListener('playing', onPlaying, true);
  });
  const start = client.context().waitForEvent('console', (message) => message.text() === 'playing muted');
  const page = await client.open({ query: 'link=tavorin://play/vod/asset/film001' });
  await start;
  // This key doesn't count as a press. The browser would pause a film that gets its sound by it.
  await page.keyboard.press('Shift');
  await page.keyboard.press('c');
  await page.waitForFunction(() => document.querySelector('video')?.muted === false);
  await isPlaying(page);
});
