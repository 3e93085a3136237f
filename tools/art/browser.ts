import { launchChromium } from '../chromium';

/** Converts SVG texts to PNG files, in the size that each SVG text contains. */
export async function rasterize(pictures: { svg: string; path: string }[]): Promise<void> {
  const browser = await launchChromium();
  const page = await browser.newPage();
  for (const { svg, path } of pictures) {
    await page.setContent(`<style>body{margin:0}svg{display:block}</style>${svg}`);
    await page.locator('svg').screenshot({ path, omitBackground: true });
  }
  await browser.close();
}
