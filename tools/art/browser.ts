import { launchChromium } from '../chromium';

/** Draws SVG texts as PNG files, each as large as its own width and height say. */
export async function rasterize(pictures: { svg: string; path: string }[]): Promise<void> {
  const browser = await launchChromium();
  const page = await browser.newPage();
  for (const { svg, path } of pictures) {
    await page.setContent(`<style>body{margin:0}svg{display:block}</style>${svg}`);
    await page.locator('svg').screenshot({ path, omitBackground: true });
  }
  await browser.close();
}
