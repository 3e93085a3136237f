import type { Locator } from '@playwright/test';
import { type ClientPage, followLink } from './client';
import { until } from './until';

const PRESS_TIMEOUT_MS = 2500;

export const button = (page: ClientPage, name: string) => page.getByTestId(name).first();
const visible = (page: ClientPage, name: string) => page.getByTestId(name).filter({ visible: true }).first();

/** How visible a control is, from 0 to 1. Its own opacity doesn't tell this, because whole groups of controls fade. */
export const opacityOf = (page: ClientPage, name: string) =>
  button(page, name).evaluate((element) => {
    let opacity = 1;
    for (let above: Element | null = element; above; above = above.parentElement)
      opacity *= Number(getComputedStyle(above).opacity);
    return opacity;
  });

/** Plays the item of a link. `link` is the part after `tavorin://play/`. */
export async function play(page: ClientPage, link: string) {
  await followLink(page, `tavorin://play/${link}`);
  await isPlaying(page);
}

/** Waits until the video plays between two positions in seconds, and returns its position. */
export async function isPlaying(page: ClientPage, from = 0, to = Number.POSITIVE_INFINITY): Promise<number> {
  const moving = await page.waitForFunction(
    ([min, max]) => {
      const video = document.querySelector('video');
      if (!video || video.paused || !video.videoWidth || video.readyState < 3) return false;
      const { currentTime } = video;
      if (currentTime < min! || (max !== null && currentTime > max!)) return false;
      return new Promise<number | false>((resolve) =>
        setTimeout(() => resolve(video.currentTime > currentTime && video.currentTime), 300),
      );
    },
    [from, to === Number.POSITIVE_INFINITY ? null : to],
  );
  return Number(await moving.jsonValue());
}

/**
 * Waits until a control is visible. To show the controls, it presses a key without a function. A tap would hide them if
 * they are already visible.
 */
export async function withControls(page: ClientPage, name: string) {
  const wanted = visible(page, name);
  const show = async () => {
    await page.keyboard.press('c');
    await wanted.waitFor({ timeout: 1000 }).catch(() => {});
  };
  await until(`${name} to be shown`, () => wanted.isVisible(), { step: show });
  return wanted;
}

/**
 * Shows the controls until the picture is tapped. On a busy machine, they would otherwise hide before a drag begins. This
 * is how a press by voice arrives, after which they stay.
 */
export const pinControls = (page: ClientPage) =>
  page
    .getByRole('button', { name: /^Bilde?$/ })
    .last()
    .dispatchEvent('click');

/**
 * Presses a control. On a busy machine, the controls may hide just before the press, so this tries again until it
 * succeeds.
 */
export const pressControl = (page: ClientPage, name: string) =>
  until(`${name} to be pressed`, async () => isPressed(await withControls(page, name)));

/**
 * Presses a control that may disappear at any moment, and returns whether the page has received the click. Playwright's
 * own result is not reliable on a busy machine: a click can time out although it was received, or succeed although the
 * control had already disappeared.
 */
export async function isPressed(control: Locator): Promise<boolean> {
  const element = await control.elementHandle({ timeout: PRESS_TIMEOUT_MS }).catch(() => null);
  if (!element) return false;
  const press = await element.evaluateHandle((node) => ({
    heard: new Promise<boolean>((resolve) => node.addEventListener('click', () => resolve(true), { once: true })),
  }));
  await element.click({ timeout: PRESS_TIMEOUT_MS }).catch(() => {});
  // A click that has timed out may still arrive.
  return press.evaluate(({ heard }) =>
    Promise.race([heard, new Promise<boolean>((resolve) => setTimeout(resolve, 500, false))]),
  );
}
