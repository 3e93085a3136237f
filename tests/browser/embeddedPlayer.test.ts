import { strict as assert } from 'node:assert';
import { test } from 'node:test';
import { type ClientPage, clientWithDemo, followLink } from './support/client';
import { isPlaying, isPressed, pressControl, withControls } from './support/player';
import { until } from './support/until';

const client = clientWithDemo();

const hasHeight = (page: ClientPage, least: number, most: number) =>
  page.waitForFunction(
    ([from, to]) => {
      const height = document.querySelector('video')?.getBoundingClientRect().height ?? 0;
      return height >= from && height <= to;
    },
    [least, most] as const,
  );

test('the player on a page fills the screen and goes back, while the same picture plays on', async () => {
  const page = await client.openSignedIn();
  await followLink(page, 'tavorin://play/live/101');
  await pressControl(page, 'player_info_button');
  await page.getByTestId('dp_title').waitFor();
  await isPlaying(page);
  await page.evaluate(() => Object.assign(document.querySelector('video')!, { isTheSame: true }));

  const fullScreen = page.getByText('[ ]');
  // The controls may go while the button is aimed at; a tap brings them back.
  await until('the button to be pressed', async () => {
    if (!(await fullScreen.isVisible())) await page.mouse.click(60, 80);
    return isPressed(fullScreen);
  });
  await hasHeight(page, 844, 844);
  await isPlaying(page);

  await withControls(page, 'player_title');
  await pressControl(page, 'player_close');
  await fullScreen.waitFor({ state: 'attached' });
  await hasHeight(page, 100, 300);
  await isPlaying(page);
  assert(await page.evaluate(() => 'isTheSame' in document.querySelector('video')!));
});

test('the player on a page keeps its controls for a keyboard that moves among them, and fills the screen by it', async () => {
  const page = await client.openSignedIn();
  await followLink(page, 'tavorin://play/live/101');
  await pressControl(page, 'player_info_button');
  await page.getByTestId('dp_title').waitFor();
  await isPlaying(page);
  const pause = page.getByRole('button', { name: 'Pause' });
  await pause.waitFor({ state: 'hidden' });
  await page.getByRole('button', { name: 'Bilde', exact: true }).press('Enter');
  await pause.waitFor();
  for (let step = 0; step < 3; step++) {
    await page.keyboard.press('Tab');
    await page.waitForTimeout(1800);
  }
  assert(await pause.isVisible());
  await page.getByRole('button', { name: 'Åpne', exact: true }).press('Enter');
  await hasHeight(page, 844, 844);
});
