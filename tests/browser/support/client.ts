import { after, afterEach, before, beforeEach } from 'node:test';
import type { Browser, BrowserContext, Page } from 'playwright-core';
import { startDemo } from '../../../demo/createDemo';
import { launchChromium } from '../../../tools/chromium';

export const PHONE = { width: 390, height: 844 };
export const TABLET = { width: 1280, height: 800 };

/** The operator's own, for the pages and for what the tests reckon themselves. */
const TIME_ZONE = 'Europe/Oslo';
process.env.TZ = TIME_ZONE;

/** One request that the client made, as the demo back end's journal holds it. */
interface JournalEntry {
  method: string;
  path: string;
  query: Record<string, string>;
  body?: unknown;
  status: number;
}

interface OpenOptions {
  /** The page's query: `link=tavorin://…`, `platform=ios`. */
  query?: string;
  viewport?: { width: number; height: number };
}

/** A window on the client, and the errors it met: a test ends red when the page threw. */
export interface ClientPage extends Page {
  thrown: Error[];
}

/** Signs on from the welcome screen with one of the demo's accounts. */
export async function signIn(page: Page, account: string) {
  await page.getByTestId('welcome_screen_login_button').first().click();
  // The sign-on page shows an account that it remembers twice.
  await page.frameLocator('iframe').getByText(account).first().click();
}

/** Opens what a link names in a client that runs. */
export const followLink = (page: Page, link: string) =>
  page.evaluate((url) => dispatchEvent(new CustomEvent('tavorin:link', { detail: { url } })), link);

/** Keeps what the page asks for at an address waiting until the function that this gives is called. */
export async function holdBack(page: Page, address: RegExp): Promise<() => void> {
  let letThrough = () => {};
  const held = new Promise<void>((resolve) => {
    letThrough = resolve;
  });
  await page.route(address, async (route) => {
    await held;
    await route.continue();
  });
  return letThrough;
}

export const isInTabs = (page: Page) => page.getByTestId('header_account_menu_icon').first().waitFor();

/**
 * The web build with a demo back end of its own for one test file. Every test starts with the demo as new and a browser
 * that knows nothing.
 */
export function clientWithDemo() {
  let browser: Browser;
  let context: BrowserContext;
  let demo: Awaited<ReturnType<typeof startDemo>>;
  let pages: ClientPage[] = [];

  before(async () => {
    demo = await startDemo({ port: 0, webRoot: 'dist' });
    browser = await launchChromium('--autoplay-policy=no-user-gesture-required');
  });
  after(async () => {
    await browser?.close();
    await demo?.stop();
  });
  beforeEach(async () => {
    await control('POST', 'reset');
    context = await browser.newContext({ locale: 'en-GB', timezoneId: TIME_ZONE, viewport: PHONE });
    // Only a failure takes so long, or a machine with much else to do.
    context.setDefaultTimeout(60_000);
  });
  afterEach(async () => {
    const thrown = pages.flatMap((page) => page.thrown);
    pages = [];
    await context.close();
    if (thrown.length) throw new AggregateError(thrown, `The page threw: ${thrown.map(String).join('; ')}`);
  });

  async function control<Result>(method: string, path: string, body?: unknown): Promise<Result> {
    const response = await fetch(`${demo.url}/demo/${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    const text = await response.text();
    if (!response.ok) throw new Error(`${method} /demo/${path}: ${response.status} ${text}`);
    return (text ? JSON.parse(text) : undefined) as Result;
  }

  async function open({ query = '', viewport = PHONE }: OpenOptions = {}): Promise<ClientPage> {
    const page = Object.assign(await context.newPage(), { thrown: [] as Error[] });
    pages.push(page);
    page.on('pageerror', (error) => page.thrown.push(error));
    await page.setViewportSize(viewport);
    await page.goto(`${demo.url}/?${query}`);
    return page;
  }

  return {
    open,
    /** The tabs of a subscriber with one profile. */
    async openSignedIn(options?: OpenOptions) {
      const page = await open(options);
      await signIn(page, 'solveig');
      await isInTabs(page);
      return page;
    },
    control,
    context: () => context,
    requests: (path: string) =>
      control<JournalEntry[]>('GET', 'requests').then((journal) => journal.filter((entry) => entry.path === path)),
  };
}
