import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import { format } from 'date-fns/format';
import { type ClientPage, clientWithDemo, holdBack, signIn, TABLET } from './support/client';
import { isPlaying } from './support/player';
import { hasStartOver, runningProgramme } from './support/runningProgramme';
import { until } from './support/until';

const client = clientWithDemo();

const programmes = (page: ClientPage) => page.getByText(/^\d\d:\d\d - \d\d:\d\d$/).filter({ visible: true });
const picker = (page: ClientPage) => page.getByTestId('epg_date_picker');
/** The button for the previous or next day. The time bar has one at each end of a day. */
const dayBeyond = (page: ClientPage, name: string) => page.getByTestId(`epg_tomorrow_marker_${name}`);

async function openGuide(signedIn?: ClientPage): Promise<ClientPage> {
  const page = signedIn ?? (await client.openSignedIn());
  await page.getByTestId('footer_module_main_menu_tv_hub').click();
  await page.getByText('TV-guide').first().click();
  await programmes(page).first().waitFor();
  await page.mouse.move(250, 450);
  return page;
}

/** The name of a programme's button. */
const PROGRAMME = /\d\d:\d\d - \d\d:\d\d/;

/** Returns where the channels end and the programmes begin. */
const leftEdge = (page: ClientPage) =>
  page.getByTestId('epg_channel_name_Kysten').evaluate((channel) => channel.getBoundingClientRect().right);

/** Waits until a programme's sheet has opened. It then takes the focus. */
const isSheetOpen = (page: ClientPage) => page.locator(':focus').getByTestId('epg_details_more').waitFor();

/** Scrolls to the end of today. */
async function scrollToEndOfToday(page: ClientPage) {
  const isThere = () => dayBeyond(page, 'I morgen').isVisible();
  await until('the end of the day', isThere, { step: () => page.mouse.wheel(30_000, 0) });
}

async function pickDay(page: ClientPage, day: string) {
  await picker(page).click();
  await page.getByTestId(`epg_date_picker_day_${day}`).click();
  await programmes(page).first().waitFor();
}

/**
 * Opens a channel's programme in the middle of the visible part of the guide. A drag can leave the rows at any height,
 * so this looks for the channel's number first.
 */
async function openProgrammeOf(page: ClientPage, channelNumber: number) {
  const number = page.getByTestId(`epg_channel_number_${channelNumber}`);
  await (await number.elementHandle())!.waitForElementState('stable');
  const { y } = (await number.boundingBox())!;
  // The line between two programmes can't be pressed, and sometimes it is exactly in the middle.
  const x = await page.waitForFunction(
    (top) => [246, 256].find((left) => document.elementFromPoint(left, top)?.closest('button')),
    y,
  );
  await page.mouse.click(Number(await x.jsonValue()), y);
}

/**
 * Opens the current programme. It is found by its name, because around midnight the current time is not in the middle
 * of the guide.
 */
async function openProgrammeOnAir(page: ClientPage) {
  const { channel, startMs, endMs } = runningProgramme(hasStartOver);
  const [start, end] = [startMs, endMs].map((timeMs) => format(timeMs, 'HH:mm'));
  await page.getByRole('button', { name: `, ${start} - ${end}, ${channel.name}` }).focus();
  await page.keyboard.press('Enter');
}

async function dragBy(page: ClientPage, x: number, y: number) {
  await page.mouse.move(250, 450);
  await page.mouse.down();
  await page.mouse.move(250 + x, 450 + y, { steps: 10 });
  await page.mouse.up();
}

test('an arrow leads from the end of a day to the start of the next one, and back to the current time', async () => {
  const page = await openGuide();
  const today = await picker(page).innerText();
  await scrollToEndOfToday(page);
  await dayBeyond(page, 'I morgen').click();
  // This arrow is only there while the grid stands at the start of the day.
  await dayBeyond(page, today).waitFor();
  assert.notEqual(await picker(page).innerText(), today);
  const days = await client.requests('/v1/epg/epg-list');
  const requestedLengths = days.map(({ query }) => Number(query.endTs) - Number(query.startTs));
  assert.equal(requestedLengths.filter((length) => length > 22 * 3_600_000).length, 2);

  await dayBeyond(page, today).click();
  const isNowShown = async () => {
    const marker = await page.getByLabel('NÅ', { exact: true }).boundingBox();
    return marker && marker.x > 0 && marker.x < page.viewportSize()!.width;
  };
  await until('the current time', isNowShown);
  assert.equal(await picker(page).innerText(), today);

  await page.getByRole('button', { name: 'Nytt Nå', exact: true }).focus();
  await page.keyboard.press('Home');
  await dayBeyond(page, 'I går').click();
  await dayBeyond(page, today).waitFor();
});

test('the Tab key reaches the day before the many programmes, and the day has the focus after a jump to the next one', async () => {
  const page = await openGuide();
  assert.equal(await page.title(), 'TV-guide – Tavorin');
  const focusedDay = (day: string) => page.locator('[data-testid="epg_date_picker"]:focus', { hasText: day }).waitFor();
  await page.getByRole('group', { name: 'TV-guide' }).focus();
  await page.keyboard.press('Tab');
  await focusedDay('I dag');
  await scrollToEndOfToday(page);
  await dayBeyond(page, 'I morgen').press('Enter');
  await focusedDay('I morgen');
});

test('a programme plays live while it runs, and from its start afterwards', async () => {
  const page = await openGuide();
  await dragBy(page, 0, -120);
  assert.equal(await page.getByTestId('epg_details_play').count(), 0, 'a drag must not open a programme');
  await openProgrammeOnAir(page);
  await page.getByTestId('epg_details_play').click();
  await isPlaying(page);
  const live = await client.requests('/v1/epg/epg-now');
  assert.ok(live.length > 0);

  await page.keyboard.press('Escape');
  await pickDay(page, 'yesterday');
  await openProgrammeOf(page, 5);
  await page.getByTestId('epg_details_play').click();
  await isPlaying(page);

  // This channel has no catch-up.
  await page.keyboard.press('Escape');
  await openProgrammeOf(page, 4);
  await page.getByTestId('epg_details_more').waitFor();
  await page.getByTestId('epg_details_play').waitFor({ state: 'detached' });
});

test('no button moves when the details arrive late, even if they say that the programme can’t be watched', async () => {
  const page = await openGuide();
  await pickDay(page, 'yesterday');
  const letThrough = await holdBack(page, /epg-details/);
  await openProgrammeOf(page, 4);
  const play = page.getByTestId('epg_details_play');
  await (await play.elementHandle())!.waitForElementState('stable');
  const heart = page.getByTestId('dp_add_to_favorite_button').filter({ visible: true });
  const before = await heart.boundingBox();
  letThrough();
  await play.waitFor({ state: 'detached' });
  assert.deepEqual(await heart.boundingBox(), before);
});

test('a new customer can play a channel at once', async () => {
  const page = await client.open();
  await signIn(page, 'nyland');
  await page.getByTestId('profiles_who_is_watching_profiles_0').click();
  await page.getByTestId('stripe_onNow').waitFor();
  await openGuide(page);
  await openProgrammeOnAir(page);
  await page.getByTestId('epg_details_play').click();
  await isPlaying(page);
});

test('a programme that started earlier has its title in the visible part of its cell, or none if there is no room', async () => {
  const page = await openGuide();
  await scrollToEndOfToday(page);
  const edge = await leftEdge(page);
  const programmesInDay = page.getByRole('button', { name: PROGRAMME });
  const titles = () =>
    programmesInDay.evaluateAll((buttons) =>
      buttons.map((button) => {
        const { top, left, right } = button.firstElementChild!.getBoundingClientRect();
        return { top, left, right };
      }),
    );
  const startedEarlier = await until('titles at the edge of the guide', async () => {
    const all = await titles();
    const atEdge = all.filter(({ left }) => left > edge && left < edge + 16);
    return atEdge.length > 5 && atEdge.map((title) => ({ title, others: all.filter(({ top }) => top === title.top) }));
  });
  const misplaced = startedEarlier.filter(
    ({ title, others }) =>
      title.right - title.left < 30 || others.some(({ left }) => left > title.left && left < title.right),
  );
  assert.deepEqual(misplaced, []);
});

test('a match that begins before the last one has ended follows it without a gap', async () => {
  const page = await openGuide();
  await page.getByRole('group', { name: 'TV-guide' }).press('Home');
  await dayBeyond(page, 'I går').waitFor();
  const cells = page.getByRole('button', { name: /, Arena Nord$/ });
  const scrollOn = () => page.mouse.wheel(200, 0);
  await until('the second match', async () => (await cells.count()) > 1, { step: scrollOn });
  const names = await cells.evaluateAll((buttons) => buttons.map(({ ariaLabel }) => ariaLabel!));
  assert.deepEqual(
    names.filter((name) => !PROGRAMME.test(name)),
    [],
  );
});

/** Opens the guide at the start of today, and finds a programme that can be dragged beyond the left edge. */
async function programmeToDrag() {
  const page = await openGuide(await client.openSignedIn({ viewport: TABLET }));
  await page.getByRole('group', { name: 'TV-guide' }).press('Home');
  await dayBeyond(page, 'I går').waitFor();
  const edge = await leftEdge(page);
  const name = await page.getByRole('button', { name: PROGRAMME }).evaluateAll((buttons, start) => {
    const hasRoom = ({ left, right, width }: DOMRect) => left > start && right < innerWidth && width > 200;
    return buttons.find((button) => hasRoom(button.getBoundingClientRect()))!.ariaLabel!;
  }, edge + 100);
  const programme = page.getByRole('button', { name, exact: true });
  const { x, y } = (await programme.boundingBox())!;
  const hasNameAtEdge = async () => {
    // There is no box at the moment in which the guide replaces the programme's elements.
    const box = await programme.boundingBox();
    return !!box && box.x > edge && box.x < edge + 16;
  };
  return { page, edge, programme, x, y, hasNameAtEdge };
}

test('a programme that a mouse drags beyond the edge keeps its name in view, and the keys still scroll', async () => {
  const { page, edge, programme, x, y, hasNameAtEdge } = await programmeToDrag();
  await page.mouse.move(x + 40, y + 20);
  await page.mouse.down();
  // The first movement only begins the drag, and the second one leaves the window.
  await page.mouse.move(x + 20, y + 20);
  await page.mouse.move(edge - 20, -50);
  await page.mouse.move(edge - 40, -50);
  await until('the name at the edge', hasNameAtEdge);
  await page.mouse.up();
  await page.keyboard.press('Home');
  const isBack = async () => (await programme.boundingBox())?.x === x;
  await until('the start of the day', isBack);
  // The drag is over, so the guide must not follow the mouse.
  await page.mouse.move(x + 300, y + 20);
  await page.mouse.move(x, y + 20, { steps: 5 });
  assert.ok(await isBack());
  await page.keyboard.press('End');
  await dayBeyond(page, 'I morgen').waitFor();
});

test.describe('on a touch screen', () => {
  test.use({ hasTouch: true });

  /** Touches the screen at these points, one after the other. The finger stays there until `lift`. */
  async function fingerOn(page: ClientPage) {
    const screen = await page.context().newCDPSession(page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
      screen.send('Input.dispatchTouchEvent', { type, touchPoints });
    return {
      async drag(x: number, y: number, ...way: { x: number; y: number }[]) {
        await touch('touchStart', { x, y });
        for (const point of way) await touch('touchMove', point);
      },
      lift: () => touch('touchEnd'),
    };
  }

  test('a finger scrolls the channels down, and back to where they were', async () => {
    const page = await openGuide();
    const finger = await fingerOn(page);
    const drag = async (from: number, to: number) => {
      const way = Array.from({ length: 12 }, (_, step) => ({ x: 300, y: from + ((to - from) * (step + 1)) / 12 }));
      await finger.drag(300, from, ...way);
      // A finger that rests before it lifts doesn't fling the guide further.
      await page.waitForTimeout(150);
      await finger.lift();
    };
    const channel = page.getByTestId('epg_channel_number_1');
    const { y } = (await channel.boundingBox())!;
    for (let times = 0; times < 4; times++) await drag(600, 250);
    await channel.waitFor({ state: 'detached' });
    for (let times = 0; times < 4; times++) await drag(250, 650);
    await until(
      'the first channel to be back',
      async () => (await channel.boundingBox({ timeout: 1000 }).catch(() => null))?.y === y,
      { timeoutMs: 10_000 },
    );
  });

  test('a programme that has been opened also keeps its name in view when a finger drags it', async () => {
    const { page, edge, programme, x, y, hasNameAtEdge } = await programmeToDrag();
    await programme.tap();
    await isSheetOpen(page);
    await page.keyboard.press('Escape');
    await programme.and(page.locator(':focus')).waitFor();

    const finger = await fingerOn(page);
    // The first movement only begins the drag.
    await finger.drag(x + 40, y + 20, ...[x + 20, edge - 20, edge - 40].map((left) => ({ x: left, y: y + 20 })));
    await until('the name at the edge', hasNameAtEdge);
    await finger.lift();
  });
});

test('a channel’s star stays if the back end saves it, and is removed if it doesn’t', async () => {
  const page = await openGuide();
  const star = (state: string) => page.getByTestId(`epg_channel_favorite_icon_${state}`);
  const saved = await star('FAVORITE').count();
  const taken = page.waitForResponse(/\/v1\/favorites\/channels/);
  await star('NOT_FAVORITE').first().click();
  await star('FAVORITE').nth(saved).waitFor();
  assert.equal(await page.getByRole('button', { name: /Favoritter$/, pressed: true }).count(), saved + 1);
  // Wait for the response, so that the fault below only affects the next request.
  await taken;

  await client.control('POST', 'faults', { path: '/v1/favorites/channels', status: 500, delayMs: 500 });
  await star('NOT_FAVORITE').first().click();
  await star('FAVORITE')
    .nth(saved + 1)
    .waitFor();
  await star('FAVORITE')
    .nth(saved + 1)
    .waitFor({ state: 'detached' });
  const changes = await client.requests('/v1/favorites/channels');
  assert.deepEqual(
    changes.map(({ status }) => status < 300),
    [true, false],
  );
});

test('screen readers get a programme’s channel and times, and can read its details part by part', async () => {
  const page = await openGuide();
  await page.clock.install();
  const programme = page.getByRole('button', { name: /, \d\d:\d\d - \d\d:\d\d, Norrsken 2$/ }).first();
  await programme.waitFor();
  await openProgrammeOnAir(page);
  const close = page.getByRole('button', { name: 'Lukk' });
  await close.waitFor();
  assert.equal(await programme.evaluate((button) => !!button.closest('[inert]')), true, 'the guide can be reached');
  // If the whole sheet were one element, a screen reader couldn't reach its parts.
  assert.equal(await page.getByRole('slider', { name: 'Bottom Sheet' }).count(), 0);
  const badge = page.getByText('Nå', { exact: true }).filter({ visible: true });
  await badge.waitFor();
  await page.clock.fastForward('04:00:00');
  await badge.waitFor({ state: 'detached' });
  await close.click();
  await close.waitFor({ state: 'detached' });
});

test('a guest has no favourite buttons', async () => {
  const page = await client.open();
  await page.getByText('Enter as guest').click();
  await page.getByTestId('footer_module_main_menu_tv_hub').click();
  await page.getByText('TV Guide').first().click();
  await programmes(page).first().locator('xpath=..').focus();
  await page.keyboard.press('Enter');
  await page.getByTestId('epg_details_more').waitFor();
  assert.equal(await page.getByRole('button', { name: /favou?rites/i }).count(), 0);
});

test('the back key closes the programme before the guide, and the focus returns to the programme', async () => {
  const page = await openGuide();
  await programmes(page).first().locator('xpath=..').focus();
  await page.keyboard.press('Enter');
  await isSheetOpen(page);
  await page.keyboard.press('Escape');
  await page.getByTestId('epg_details_more').waitFor({ state: 'detached' });
  assert.equal(await picker(page).isVisible(), true);
  const focused = page.locator('button:focus').getByText(/^\d\d:\d\d - /);
  await focused.waitFor();

  // Also after a page that the programme's sheet has opened.
  await page.keyboard.press('Enter');
  await isSheetOpen(page);
  await page.getByTestId('epg_details_more').press('Enter');
  await page.getByTestId('epg_details_more').waitFor({ state: 'detached' });
  await page.getByTestId('back_button').filter({ visible: true }).press('Enter');
  await focused.waitFor();
});

test('the focus also returns to a programme that the guide renders anew behind its sheet', async () => {
  const page = await openGuide();
  await scrollToEndOfToday(page);
  const edge = await leftEdge(page);
  const name = await page.getByRole('button', { name: PROGRAMME }).evaluateAll((buttons, x) => {
    const ends = new Map(buttons.map((button) => [button.getBoundingClientRect().right, button.ariaLabel!]));
    return ends.get(Math.max(...[...ends.keys()].filter((end) => end < x)))!;
  }, edge);
  const programme = page.getByRole('button', { name, exact: true });
  const distance = async () => {
    const { x, width } = (await programme.boundingBox())!;
    return edge - x - width;
  };
  await page.mouse.wheel(1 - (await distance()), 0);
  await until('the programme to be just out of view', async () => (await distance()) < 2);
  // The press follows at once, so the guide still scrolls to the programme while the sheet opens.
  await programme.evaluate((button: HTMLElement) => {
    button.focus();
    button.click();
  });
  await isSheetOpen(page);
  await page.keyboard.press('Escape');
  await programme.and(page.locator(':focus')).waitFor();
});

test('the guide is where it was when the viewer returns from another page', async () => {
  const page = await openGuide();
  const programme = page.getByRole('button', { name: /, \d\d:\d\d - \d\d:\d\d, Norrsken 2$/ }).first();
  const before = (await programme.boundingBox())!;
  await openProgrammeOf(page, 5);
  await page.getByTestId('epg_details_more').click();
  await programme.waitFor({ state: 'hidden' });
  // The guide notices a moment later that it is hidden.
  await page.waitForTimeout(500);
  await page.keyboard.press('Escape');
  await page
    .locator('button:focus')
    .getByText(/^\d\d:\d\d - /)
    .waitFor();
  // The guide would move a moment after the programme has received the focus.
  await page.waitForTimeout(500);
  const after = (await programme.boundingBox())!;
  // Depending on the hour, the browser rounds the position differently when it shows the guide again.
  assert.ok(Math.hypot(after.x - before.x, after.y - before.y) < 0.1, JSON.stringify({ before, after }));
});

test('the keyboard moves back through a channel’s day, and a programme that leaves the view loses focus', async () => {
  const page = await openGuide();
  const focused = () => page.evaluate(() => document.activeElement?.getAttribute('aria-label') ?? '');
  const ofChannel = page.getByRole('button', { name: /, \d\d:\d\d - \d\d:\d\d, Norrsken 2$/ });
  await scrollToEndOfToday(page);
  // The grid may still scroll, and a programme that leaves the view loses the focus.
  await (await ofChannel.last().elementHandle())!.waitForElementState('stable');
  await ofChannel.last().focus();
  for (let steps = 0; steps < 6; steps++) {
    assert.match(await focused(), /Norrsken 2$/);
    // Programmes that this step brings into view render a moment later.
    await until(
      'an earlier programme',
      async () => (await ofChannel.first().getAttribute('aria-label')) !== (await focused()),
    );
    await page.keyboard.press('Shift+Tab');
  }

  await ofChannel.last().focus();
  await page.mouse.wheel(0, 3000);
  await page.getByRole('button', { name: 'Norrsken 2', exact: true }).waitFor({ state: 'detached' });
  await page.waitForFunction(() => document.activeElement === document.body);
});

test('the player shows a spinner at once while a channel or a past programme loads', async () => {
  const page = await openGuide();
  const spinner = page.getByTestId('player_picture').getByRole('progressbar');
  const plays = async (press: () => Promise<void>) => {
    const letThrough = await holdBack(page, /\/v1\/|\/streams\//);
    await press();
    await spinner.waitFor({ timeout: 5000 });
    await letThrough();
    await isPlaying(page);
    await page.unrouteAll({ behavior: 'wait' });
    await page.keyboard.press('Escape');
    await spinner.waitFor({ state: 'detached' });
  };
  await plays(() => page.getByRole('button', { name: 'Norrsken 1', exact: true }).click());
  await pickDay(page, 'yesterday');
  await openProgrammeOf(page, 5);
  await plays(() => page.getByTestId('epg_details_play').click());
});

test('a channel plays without guide data, and a past programme that fails to load shows an error', async () => {
  const page = await openGuide();
  await client.control('POST', 'faults', { path: '/v1/epg/epg-now', status: 500 });
  await page.getByRole('button', { name: 'Norrsken 1', exact: true }).click();
  await isPlaying(page);
  await page.keyboard.press('Escape');
  await pickDay(page, 'yesterday');
  await openProgrammeOf(page, 5);
  await client.control('POST', 'faults', { path: '/v1/epg/epg-details', status: 500 });
  await page.getByTestId('epg_details_play').click();
  await page.getByText('Noe gikk galt').first().waitFor();
  await picker(page).waitFor();
});

test('a day that failed to load once is loaded again automatically', async () => {
  const page = await openGuide();
  // Only requests for tomorrow count, because the client may also request the current programmes in the meantime.
  const isOfTomorrow = (url: string) =>
    url.includes('/epg-list') && Number(new URL(url).searchParams.get('startTs')) > Date.now();
  let failedRequests = 0;
  await page.route(
    ({ href }) => isOfTomorrow(href) && failedRequests === 0,
    (route) => {
      failedRequests++;
      return route.fulfill({ status: 500 });
    },
  );
  const secondResponse = page.waitForResponse((response) => isOfTomorrow(response.url()) && response.ok());
  await pickDay(page, 'tomorrow');
  await secondResponse;
  await programmes(page).first().waitFor();
  assert.equal(failedRequests, 1);
});

test('a day that fails to load shows an error, and can be loaded again', async () => {
  await client.control('POST', 'faults', { path: '/v1/epg/epg-list', status: 500 });
  const page = await client.openSignedIn();
  await page.getByTestId('footer_module_main_menu_tv_hub').click();
  await page.getByText('TV-guide').first().click();
  const retry = page.getByRole('alert').getByText('Prøv på nytt');
  await retry.waitFor();
  await client.control('DELETE', 'faults');
  await retry.click();
  await programmes(page).first().waitFor();
  await retry.waitFor({ state: 'detached' });
});
