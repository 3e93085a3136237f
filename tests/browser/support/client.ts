import { type BrowserContext, type Locator, type Page, test } from '@playwright/test';
import { startDemo } from '../../../demo/createDemo';

export const PHONE = { width: 390, height: 844 };
export const TABLET = { width: 1280, height: 800 };

/** A request of the client, as the demo back end has logged it. */
interface LoggedRequest {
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

/** A page with the client, and the errors that it has thrown. A test fails if there are any. */
export interface ClientPage extends Page {
  thrown: Error[];
}

/** Signs on from the welcome screen with one of the demo's accounts. */
export async function signIn(page: Page, account: string) {
  await page.getByTestId('welcome_screen_login_button').first().click();
  // The sign-on page shows the account that was used last in two places. This presses the first of them.
  await page.frameLocator('iframe').getByText(account).first().click();
}

/** Opens a link in the running client. */
export const followLink = (page: Page, link: string) =>
  page.evaluate((url) => dispatchEvent(new CustomEvent('tavorin:link', { detail: { url } })), link);

/** Returns a function that presses where the element is now, whatever is there later. */
export async function placeOf(element: Locator): Promise<() => Promise<void>> {
  const { x, y, width, height } = (await element.boundingBox())!;
  return () => element.page().mouse.click(x + width / 2, y + height / 2);
}

/** Delays the page's requests to an address. Returns a function that lets them continue. */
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
 * Starts the web build with its own demo back end for a test file. Each test gets a reset back end and a new browser
 * profile.
 */
export function clientWithDemo() {
  let context: BrowserContext;
  let demo: Awaited<ReturnType<typeof startDemo>>;
  let pages: ClientPage[] = [];

  test.use({ viewport: PHONE });
  test.beforeAll(async () => {
    demo = await startDemo({ port: 0, webRoot: 'dist' });
  });
  test.afterAll(() => demo?.stop());
  test.beforeEach(async ({ context: freshContext }) => {
    context = freshContext;
    await control('POST', 'reset');
  });
  test.afterEach(() => {
    const thrown = pages.flatMap((page) => page.thrown);
    pages = [];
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
    /** Opens the tabs for a subscriber with a single profile. */
    async openSignedIn(options?: OpenOptions) {
      const page = await open(options);
      await signIn(page, 'solveig');
      await isInTabs(page);
      return page;
    },
    control,
    context: () => context,
    requests: (path: string) =>
      control<LoggedRequest[]>('GET', 'requests').then((requests) =>
        requests.filter((request) => request.path === path),
      ),
  };
}
