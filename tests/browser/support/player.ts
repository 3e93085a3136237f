import { type ClientPage, followLink } from './client';

export const button = (page: ClientPage, name: string) => page.getByTestId(name).first();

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

/** A tap on the picture, where nothing else lies, brings the controls back. */
export async function withControls(page: ClientPage, name: string) {
  const wanted = button(page, name);
  if (!(await wanted.isVisible())) await page.mouse.click(60, 200);
  await wanted.waitFor();
  return wanted;
}
