import { chromium } from 'playwright-core';

/** Draws SVG texts as PNG files, each as large as its own width and height say. */
export async function rasterize(pictures: { svg: string; path: string }[]): Promise<void> {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
  const page = await browser.newPage();
  for (const { svg, path } of pictures) {
    await page.setContent(`<style>body{margin:0}svg{display:block}</style>${svg}`);
    await page.locator('svg').screenshot({ path, omitBackground: true });
  }
  await browser.close();
}
