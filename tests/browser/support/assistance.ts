import type { ClientPage } from './client';

/** What a screen reader would find on the page: one line an element, with its role and name. */
const accessibilityTree = async (page: ClientPage) => (await page.locator('body').ariaSnapshot()).split('\n');

const IDENTIFIER = /"[a-z0-9]+(_[a-z0-9]+)+"/;
const NAMELESS = /- (button|link|tab|radio|switch|slider|textbox|radiogroup)(:| \[|$)/;

/** The elements that a screen reader calls by an identifier for tests, or by nothing. */
export async function unspeakable(page: ClientPage): Promise<string[]> {
  const tree = await accessibilityTree(page);
  return tree.filter((line) => IDENTIFIER.test(line) || NAMELESS.test(line));
}

/** Moves the keyboard's focus on to the element of this name, as someone without a mouse does, and presses it. */
export async function pressByKey(page: ClientPage, name: string, key = 'Enter') {
  const passed: string[] = [];
  while (passed.length < 100) {
    await page.keyboard.press('Tab');
    const focused = await page.evaluate(() => {
      const element = document.activeElement;
      return element?.getAttribute('aria-label') ?? (element === document.body ? '' : element?.textContent) ?? '';
    });
    if (focused === name) {
      // What opens takes no press before it stands.
      await page.waitForFunction(() => getComputedStyle(document.activeElement!).pointerEvents !== 'none');
      return page.keyboard.press(key);
    }
    passed.push(focused);
  }
  throw new Error(`The keyboard doesn't reach "${name}", but ${passed.join(', ')}`);
}
