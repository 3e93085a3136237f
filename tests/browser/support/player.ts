import type { Locator } from 'playwright-core';
import { type ClientPage, followLink } from './client';
import { until } from './until';

const AIM_MS = 2500;

export const button = (page: ClientPage, name: string) => page.getByTestId(name).first();
const visible = (page: ClientPage, name: string) => page.getByTestId(name).filter({ visible: true }).first();

/** Plays what a link names, without its `tavorin://play/`. */
export async function play(page: ClientPage, link: string) {
  await followLink(page, `tavorin://play/${link}`);
  await isPlaying(page);
}

/** Waits for a picture that moves, and gives its place in the video. */
export async function isPlaying(page: ClientPage, from = 0, to = Number.POSITIVE_INFINITY): Promise<number> {
  const moving = await page.waitForFunction(
    ([least, most]) => {
      const video = document.querySelector('video');
      if (!video || video.paused || !video.videoWidth || video.readyState < 3) return false;
      const { currentTime } = video;
      if (currentTime < least! || (most !== null && currentTime > most!)) return false;
      return new Promise<number | false>((resolve) =>
        setTimeout(() => resolve(video.currentTime > currentTime && video.currentTime), 300),
      );
    },
    [from, to === Number.POSITIVE_INFINITY ? null : to],
  );
  return Number(await moving.jsonValue());
}

/** Any key but those that steer shows the controls; a tap would also hide those that are there. */
export async function withControls(page: ClientPage, name: string) {
  const wanted = visible(page, name);
  const show = async () => {
    await page.keyboard.press('c');
    await wanted.waitFor({ timeout: 1000 }).catch(() => {});
  };
  await until(`${name} to be shown`, () => wanted.isVisible(), { step: show });
  return wanted;
}

/** On a busy machine the controls may go between being seen and being pressed. */
export const pressControl = (page: ClientPage, name: string) =>
  until(`${name} to be pressed`, async () => isPressed(await withControls(page, name)));

/**
 * Presses what may go before it is hit, and tells whether it was. Only the page knows: on a busy machine a click runs out of
 * time though it has landed, or ends well though the control went while it was down.
 */
export async function isPressed(control: Locator): Promise<boolean> {
  const element = await control.elementHandle({ timeout: AIM_MS }).catch(() => null);
  if (!element) return false;
  const press = await element.evaluateHandle((node) => ({
    heard: new Promise<boolean>((resolve) => node.addEventListener('click', () => resolve(true), { once: true })),
  }));
  await element.click({ timeout: AIM_MS }).catch(() => {});
  // A click that ran out of time may still be on its way.
  return press.evaluate(({ heard }) =>
    Promise.race([heard, new Promise<boolean>((resolve) => setTimeout(resolve, 500, false))]),
  );
}
