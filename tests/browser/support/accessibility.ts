import type { ClientPage } from './client';

/** The page as a screen reader sees it: one line for each element, with its role and name. */
const accessibilityTree = async (page: ClientPage) => (await page.locator('body').ariaSnapshot()).split('\n');

const IDENTIFIER = /"[a-z0-9]+(_[a-z0-9]+)+"/;
const NAMELESS = /- (button|link|tab|radio|switch|slider|textbox|radiogroup)(:| \[|$)/;

/** The elements for which a screen reader would say a test id or nothing. */
export async function unnamedControls(page: ClientPage): Promise<string[]> {
  const tree = await accessibilityTree(page);
  return tree.filter((line) => IDENTIFIER.test(line) || NAMELESS.test(line));
}

/** Moves the focus with the Tab key to the element with this name, and presses it. */
export async function pressByKey(page: ClientPage, name: string, key = 'Enter') {
  const passed: string[] = [];
  while (passed.length < 100) {
    await page.keyboard.press('Tab');
    const focused = await page.evaluate(() => {
      const element = document.activeElement;
      return element?.getAttribute('aria-label') ?? (element === document.body ? '' : element?.textContent) ?? '';
    });
    if (focused === name) {
      // A dialog accepts no press until its opening animation has ended.
      await page.waitForFunction(() => getComputedStyle(document.activeElement!).pointerEvents !== 'none');
      return page.keyboard.press(key);
    }
    passed.push(focused);
  }
  throw new Error(`The keyboard doesn't reach "${name}", but ${passed.join(', ')}`);
}
