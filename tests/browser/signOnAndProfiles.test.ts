/*
 * Covers the way into the client: guest access, the sign-on page, registration, and choosing,
 * creating, changing and deleting profiles. The sign-on runs inside a frame, and the profile pages
 * lie above one another, from the choice of a profile over the managing page to the form and its
 * pictures. Accounts with several profiles stop at the choice after `signIn`, so those tests pick
 * a profile before they expect tabs. Where timing matters, a held request, an emptied log or a
 * fixed wait decides which state a step meets. The logged requests then confirm what reached the
 * back end.
 */
import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import { type ClientPage, clientWithDemo, followLink, holdBack, isInTabs, placeOf, signIn } from './support/client';
import { isPlaying, pressControl } from './support/player';
import { until } from './support/until';

const client = clientWithDemo();

const signOnPage = (page: ClientPage) => page.frameLocator('iframe');
/**
 * The index counts from 0, while the ids in the requests count from 1: for the account lindroth,
 * index 1 is lindroth2 and index 3 is lindroth4.
 */
const profile = (page: ClientPage, index: number) => page.getByTestId(`profiles_who_is_watching_profiles_${index}`);
/**
 * Starts from the page where the user chooses a profile, and ends in the form of the given one.
 */
async function edit(page: ClientPage, index: number) {
  await page.getByTestId('profiles_who_is_watching_manage_button').click();
  await page.getByTestId(`profiles_manage_profile_profiles_${index}`).click();
}

test('a guest can open the tabs from the welcome screen and from the sign-on page', async () => {
  const page = await client.open();
  await page.getByTestId('welcome_screen_guest_button').click();
  await isInTabs(page);
  // After a restart, the guest is back at the welcome screen, from where the second way in begins.
  await page.reload();
  await page.getByTestId('welcome_screen_login_button').first().click();
  await signOnPage(page).getByText('Continue as a guest').click();
  await isInTabs(page);
});

test('what a guest wanted to watch doesn’t play if the sign-in shows that the user is abroad', async () => {
  const page = await client.open();
  // The real reply is fetched and only `geoblocked` is replaced, so the session itself is valid.
  // The route has to be in place before the sign-in sends its request.
  await page.route(/authentication\/login/, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, json: { ...(await response.json()), geoblocked: true } });
  });
  await page.getByTestId('welcome_screen_guest_button').click();
  await page
    .getByTestId('stripe_onNow')
    .getByTestId(/^card_/)
    .first()
    .click();
  // The guest's press on a programme leads to this question. The client has to remember the
  // programme through the sign-in, and then show the error instead of playing it.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Log in' }).click();
  await signOnPage(page).getByText('solveig').first().click();
  await page.getByText('Feilkode: AP08').waitFor();
});

test('a user with several profiles has to choose one, unless the client remembers it', async () => {
  const page = await client.open();
  await signIn(page, 'lindroth');
  await profile(page, 0).waitFor();
  // This switch makes the client remember the choice, so it has to be set before the profile is
  // pressed.
  await page.getByRole('switch').click();
  await profile(page, 1).click();
  await isInTabs(page);
  await page.reload();
  await isInTabs(page);
  // Being in the tabs isn't enough: the choice of a profile must not be there either.
  assert.equal(await profile(page, 0).count(), 0);
});

test('a sign-on code for another page’s request is ignored', async () => {
  const page = await client.open();
  await page.getByTestId('welcome_screen_login_button').first().click();
  const account = signOnPage(page).getByText('solveig');
  await account.waitFor();
  const address = await page.locator('iframe').getAttribute('src');
  // The address of the frame may be relative, so it is resolved against the page. Everything but
  // the state and the code stays as the client itself requested it.
  const foreign = new URL(address ?? '', page.url());
  foreign.searchParams.set('state', 'someoneElse1');
  foreign.searchParams.set('code', 'stolen');
  // Index 0 is the page itself, and index 1 is the frame with the sign-on.
  await page.frames()[1]?.goto(foreign.href);
  // The list of accounts appears again, so the user can still sign in, although the foreign code
  // was ignored.
  await account.waitFor();
  assert.deepEqual(await client.requests('/v1/authentication/login'), []);
});

test('after a link that signs out, the tabs are open for a guest', async () => {
  const page = await client.openSignedIn();
  // Opens the client anew in the same browser context, so the start that handles the link begins
  // with the session still stored.
  await page.goto(`${new URL(page.url()).origin}/?link=${encodeURIComponent('tavorin://action/logout')}`);
  await isInTabs(page);
  // While the splash screen fades out above the next screen, it must not open the first screens again.
  await page.waitForTimeout(1000);
  await isInTabs(page);
  assert.equal((await client.requests('/v1/authentication/logout')).length, 1);
});

test('on an iPhone, the user can leave the registration before and after choosing a country', async () => {
  const page = await client.open({ query: 'platform=ios' });
  const register = page.getByText('Register Tavorin account');
  // The first round goes back from the list of countries, and the second from the registration
  // that opens after choosing Sweden. Each round begins with the button that the previous one has
  // to bring back.
  for (const country of [undefined, 'Sweden']) {
    await register.click();
    if (country) await page.getByText(country).click();
    if (country) await page.locator('iframe').waitFor();
    await page.getByTestId('back_button').click();
  }
  await register.waitFor();
});

test('a film that a link opens during a switch of profiles plays for the new profile', async () => {
  const page = await client.open();
  await signIn(page, 'lindroth');
  await profile(page, 0).click();
  await isInTabs(page);
  // Holding back the film's details keeps the link unfinished until the choice of a profile is
  // open. Otherwise the player could open before the switch begins.
  const letThrough = await holdBack(page, /\/v1\/asset\//);
  // The wait is created before the link is followed, because the request may leave at once.
  const detailRequest = page.waitForRequest(/\/v1\/asset\//);
  await followLink(page, 'tavorin://play/vod/asset/film001');
  await detailRequest;
  await page.getByTestId('header_root_right').getByRole('button').last().click();
  await profile(page, 1).waitFor();
  letThrough();
  // Wait longer than the player needs to open.
  await page.waitForTimeout(2000);
  // The details have arrived by now, but no player may open while the user is choosing a profile.
  assert.equal(await page.locator('video').count(), 0);

  // The link is kept during the choice and not dropped: the film starts as soon as the new profile
  // is active.
  await profile(page, 1).click();
  await isPlaying(page);
  await pressControl(page, 'player_info_button');
  await page.getByTestId('dp_title').waitFor();
});

test('a new kids profile with a picture can be created, used and deleted', async () => {
  const page = await client.open();
  await signIn(page, 'aino');
  await page.getByTestId(/^profiles_who_is_watching_add_profile_button/).click();
  await page.getByTestId('profiles_add_profile_icon').click();
  await page.getByTestId('profiles_avatar_page_avatars_4').click();
  await page.getByTestId('profiles_add_profile_profile_name_field').fill('Pikku');
  await page.getByRole('switch').click();
  await page.getByTestId('profiles_add_profile_save_button').click();
  // The account already has two profiles, at 0 and 1, so the new one appears at index 2.
  await profile(page, 2).getByText('Pikku').waitFor();
  const [created] = (await client.requests('/v1/user/profiles')).filter(({ method }) => method === 'POST');
  // Spreading a missing body gives an empty object. If no profile was created, the comparison
  // below then reports the missing values, instead of the destructuring throwing an error.
  const { avatarId, kids, parentalLevel } = { ...(created?.body as Record<string, unknown>) };
  // The form only had a picture, a name and the kids switch set. The age limit of 0 follows from
  // the switch.
  assert.deepEqual({ avatarId, kids, parentalLevel }, { avatarId: 'seal', kids: true, parentalLevel: 0 });

  await profile(page, 2).click();
  await isInTabs(page);
  await page.getByTestId('header_root_right').getByRole('button').last().click();
  // A kids profile puts an exit page in front of the choice of profiles, so this press is needed
  // before the profile can be edited.
  await page.getByTestId('profiles_exit_kids_mode_exit_button').click();
  await edit(page, 2);
  await page.getByTestId('profiles_edit_mode_delete_button').click();
  await page.getByTestId('profiles_delete_profile_delete_button').click();
  await page.getByText('Pikku').waitFor({ state: 'detached' });
  await profile(page, 0).click();
  await isInTabs(page);
});

/** Checks that the back key doesn't lead to the tabs, and that choosing a profile does. */
async function hasToChoose(page: ClientPage) {
  // The choice of a profile must be open when this is called. If Escape led to the tabs, the press
  // on the first profile would find nothing and fail.
  await page.keyboard.press('Escape');
  // Wait longer than a screen needs to close.
  await page.waitForTimeout(1000);
  await profile(page, 0).click();
  await page.getByRole('tab', { name: 'Hem', selected: true }).waitFor();
}

test('whoever presses “Delete” twice at the same place keeps the profile', async () => {
  const page = await client.open();
  await signIn(page, 'lindroth');
  await edit(page, 1);
  // Both places are taken while the form is open, since later presses go to these places whatever
  // lies there by then.
  const pressDelete = await placeOf(page.getByTestId('profiles_edit_mode_delete_button'));
  const pressSave = await placeOf(page.getByTestId('profiles_edit_mode_save_button'));
  const question = page.getByTestId('profiles_delete_profile_title');
  await pressDelete();
  await question.waitFor();
  // Where "Save" was, a press must do nothing while the question is open. The question is
  // therefore awaited again.
  await pressSave();
  await question.waitFor();
  // This is the second press at the place of "Delete". It closes the question and returns to the
  // form, and the empty list of changes shows that nothing was deleted.
  await pressDelete();
  await question.waitFor({ state: 'detached' });
  await page.getByTestId('profiles_edit_mode_delete_button').waitFor();
  const changes = (await client.requests('/v1/user/profiles/lindroth2')).map(({ method }) => method);
  assert.deepEqual(changes, []);
});

test('after deleting the active profile, the user has to choose another one', async () => {
  const page = await client.open();
  await signIn(page, 'lindroth');
  await profile(page, 3).click();
  await isInTabs(page);
  await page.getByTestId('header_root_right').getByRole('button').last().click();
  await page.getByTestId('profiles_exit_kids_mode_exit_button').click();
  await edit(page, 3);
  await page.getByTestId('profiles_edit_mode_delete_button').click();
  await page.getByTestId('profiles_delete_profile_delete_button').click();
  await page.getByText('Smulan').waitFor({ state: 'detached' });
  // Deleting the profile in use leaves none active, so the choice stays open until another one is
  // picked.
  await profile(page, 0).waitFor();
  await hasToChoose(page);
});

test('the pages of a profile that another device has deleted can’t be opened again', async () => {
  const page = await client.open();
  await signIn(page, 'lindroth');
  await profile(page, 3).click();
  await isInTabs(page);
  // The back end deletes the profile behind the client's back. The client still shows its pages
  // and learns about it when it loads the profiles again.
  await client.control('POST', 'delete-active-profile');
  await page.getByTestId('header_root_right').getByRole('button').last().click();
  await page.getByTestId('profiles_exit_kids_mode_exit_button').click();
  // Waiting for another profile first proves that the list is open. Without it, the next wait
  // would succeed at once on a page that has no list yet.
  await profile(page, 2).waitFor();
  await profile(page, 3).waitFor({ state: 'detached' });
  await hasToChoose(page);
});

test('after changing the active profile into a kids profile, the user sees the pages for kids', async () => {
  const page = await client.open();
  await signIn(page, 'lindroth');
  await profile(page, 1).click();
  await isInTabs(page);
  await page.getByTestId('header_root_right').getByRole('button').last().click();
  await edit(page, 1);
  await page.getByRole('switch').click();
  await page.getByTestId('profiles_edit_mode_save_button').click();
  await profile(page, 1).waitFor();
  // Unlike after a deletion, the active profile still exists here, so Escape may return to the
  // tabs. They have to show the kids' rows without a new choice.
  await page.keyboard.press('Escape');
  await page.getByText('För de minsta').waitFor();
});

test('after a switch to a kids profile, each row is requested only once, and with the age limit', async () => {
  const page = await client.open();
  await signIn(page, 'lindroth');
  await profile(page, 0).click();
  await isInTabs(page);
  await page.getByTestId('header_root_right').getByRole('button').last().click();
  await profile(page, 3).waitFor();
  // The choice of a profile is open and the rows of the first profile have been requested before,
  // so emptying the log leaves mainly what the switch causes.
  await client.control('DELETE', 'requests');
  await profile(page, 3).click();
  await isInTabs(page);
  // The client requests the entitlements after the rows, so this also waits for the requests of all rows.
  await until('the entitlements', async () => (await client.requests('/v1/user/entitlements')).length);

  const allRequests = await client.control<{ path: string; query: Record<string, string> }[]>('GET', 'requests');
  // On a busy machine, the first profile's page may still send its last requests.
  const requests = allRequests.filter(
    ({ path, query }) => /medialist|continue-watching/.test(path) && query.profileId === 'lindroth4',
  );
  const rows = requests.map(({ path }) => path);
  // Comparing the requests without the kids flag to an empty list makes a failure name them.
  assert.deepEqual(
    requests.filter(({ query }) => query.kids !== 'true'),
    [],
  );
  // Guards the other two checks, which would also pass if no rows had been requested at all.
  assert.ok(rows.includes('/v1/medialist/KIDS_FILMS'));
  // The set drops repeated paths, so a row that was requested twice makes the lists differ in
  // length.
  assert.deepEqual(rows, [...new Set(rows)]);
});

test('the logo opens the home tab of a kids profile, too', async () => {
  const page = await client.open();
  await signIn(page, 'lindroth');
  await profile(page, 3).click();
  // Leaves the home tab first. Otherwise it would already be selected, and the logo would have
  // nothing to show.
  await page.getByRole('tab', { name: 'Filmer' }).click();
  await page.getByTestId('header_logo').filter({ visible: true }).click();
  await page.getByRole('tab', { name: 'Hem', selected: true }).waitFor();
});

test('the keyboard focus returns to where it was on the profile pages', async () => {
  const page = await client.open();
  await signIn(page, 'lindroth');
  // Pressing Enter on an element focuses it first, so the control that opens a page is the one
  // that has to get the focus back.
  const press = (name: string) => page.getByTestId(name).press('Enter');
  // Waits instead of checking once, because the focus returns only after the upper page has
  // closed.
  const hasFocus = (name: string) => page.locator(`[data-testid="${name}"]:focus`).waitFor();
  await press('profiles_who_is_watching_manage_button');
  await press('profiles_manage_profile_profiles_1');
  await press('profiles_edit_mode_icon');
  await press('profiles_avatar_page_avatars_1');
  await hasFocus('profiles_edit_mode_icon');
  await press('profiles_edit_mode_delete_button');
  await press('profiles_delete_profile_keep_button');
  await hasFocus('profiles_edit_mode_delete_button');
  // Escape closes the form, so the focus belongs to the profile that opened it, and not to a
  // control of the form.
  await page.keyboard.press('Escape');
  await hasFocus('profiles_manage_profile_profiles_1');
  await press('profiles_manage_profile_close');
  await hasFocus('profiles_who_is_watching_manage_button');
});

test('in a small window all controls can be reached, and each press closes only one screen', async () => {
  const page = await client.open({ viewport: { width: 360, height: 640 } });
  await signIn(page, 'lindroth');
  await edit(page, 1);
  const nameField = page.getByTestId('profiles_edit_mode_profile_name_field');
  await nameField.fill('Elias den store');
  await page.getByTestId('profiles_edit_mode_icon').click();
  // The second press of the double click must not reach the form behind the pictures. The name
  // that was typed before has to be there unchanged.
  await page.getByTestId('profiles_avatar_page_avatars_1').dblclick();
  await page.getByTestId('profiles_avatar_page_avatars_1').waitFor({ state: 'detached' });
  assert.equal(await nameField.inputValue(), 'Elias den store');
  // The window is only 640 pixels high, so the button may lie below the visible part and has to be
  // reachable by scrolling.
  await page.getByTestId('profiles_edit_mode_save_button').scrollIntoViewIfNeeded();

  await page.getByTestId('profiles_edit_mode_delete_button').waitFor();
  // One press closes the form alone. The managing page below it has to remain, which the last wait
  // checks.
  await page.keyboard.press('Escape');
  await nameField.waitFor({ state: 'detached' });
  await page.getByTestId('profiles_manage_profile_profiles_1').waitFor();
});

test('the input in a profile form is still there after a lost connection', async () => {
  const page = await client.open();
  await signIn(page, 'lindroth');
  // Waits for the message before going online again, since a short interruption could pass
  // unnoticed, and then for its end, so that it doesn't cover the form.
  const loseConnection = async () => {
    await client.context().setOffline(true);
    await page.getByRole('alertdialog').getByText(/AN01$/).waitFor();
    await client.context().setOffline(false);
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });
  };
  await page.getByTestId(/^profiles_who_is_watching_add_profile_button/).click();
  await page.getByTestId('profiles_add_profile_profile_name_field').fill('Nils');
  await page.getByRole('switch').click();
  await loseConnection();
  // Nothing is typed again after the interruption, so the saved name can only come from the input
  // that was kept.
  await page.getByTestId('profiles_add_profile_save_button').last().click();
  await profile(page, 4).getByText('Nils').waitFor();

  // The form of an existing profile is checked separately, because a reload could replace the new
  // name with the stored one.
  await edit(page, 1);
  await page.getByTestId('profiles_edit_mode_profile_name_field').fill('Elias den store');
  await loseConnection();
  await page.getByTestId('profiles_edit_mode_save_button').last().click();
  await page.getByText('Elias den store').waitFor();
});

test('a profile can be renamed and changed into a kids profile, and another one deleted', async () => {
  const page = await client.open();
  await signIn(page, 'lindroth');
  await edit(page, 1);
  await page.getByTestId('profiles_edit_mode_profile_name_field').fill('Elias den store');
  await page.getByRole('switch').click();
  await page.getByTestId('profiles_edit_mode_save_button').click();
  await page.getByText('Elias den store').waitFor();
  await edit(page, 2);
  await page.getByTestId('profiles_edit_mode_delete_button').click();
  await page.getByTestId('profiles_delete_profile_delete_button').click();
  await page.getByText('Mum: TV').waitFor({ state: 'detached' });
  // A deletion has no body, so null stands in for it and the expected value can be written out.
  const changesOf = async (id: string) =>
    (await client.requests(`/v1/user/profiles/${id}`)).map(({ method, body }) => [method, body ?? null]);
  // Turning on the kids switch also sets the age limit to 0. Name, switch and limit travel in a
  // single request.
  assert.deepEqual(await changesOf('lindroth2'), [['PUT', { name: 'Elias den store', kids: true, parentalLevel: 0 }]]);
  assert.deepEqual(await changesOf('lindroth3'), [['DELETE', null]]);
});
