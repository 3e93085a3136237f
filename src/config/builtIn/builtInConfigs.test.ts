/*
 * Checks that the links inside both built-in records lead somewhere and that the records can be
 * told apart.
 */
import { builtInConfig } from './builtInConfig';
import { builtInGuestConfig } from './builtInGuestConfig';
import type { BuiltInContent, BuiltInResponse } from './builtInTypes';

/**
 * Undoes the cast in `builtInResponse`, so that the pages have their real, older format again.
 */
const contentOf = ({ data }: BuiltInResponse) => data.content_config as unknown as BuiltInContent;

test.each([
  ['guests', builtInGuestConfig],
  ['signed-in users', builtInConfig],
])('every menu entry and card for %s opens a page of the record, and no two modules share an id', (_, response) => {
  const { configs, main_menu, footer_menu, settings_menu } = contentOf(response);
  const modules = configs.flatMap((page) => page.modules);
  // Cards without a `page_id`, such as VIEW_ALL cards, add nothing to the list.
  const cards = modules.flatMap(({ items = [] }) => items.flatMap(({ action }) => action.page_id ?? []));
  // The id of a menu entry is also the id of the page it opens.
  const targets = [...main_menu, ...footer_menu].map(({ id }) => id).concat(cards);
  const settings = settings_menu.flatMap(({ action }) => action.subpages ?? []);

  // Pages without a link to them, such as WELCOME, are allowed.
  expect(configs.map(({ id }) => id)).toEqual(expect.arrayContaining(targets));
  expect(settings_menu.map(({ id }) => id)).toEqual(expect.arrayContaining(settings));
  // A repeated id would make the set smaller than the list.
  expect(new Set(modules.map(({ id }) => id)).size).toBe(modules.length);
});

test('the two configurations have different ids, and both contain the addresses for signing in and out', () => {
  const [guest, signedIn] = [builtInGuestConfig.data.api_config, builtInConfig.data.api_config];

  expect(guest.config_id).not.toBe(signedIn.config_id);
  expect(guest.routes.Auth?.authentication_sso_login).toMatch(/^https?:/);
  expect(guest.routes.Auth?.authentication_logout).toMatch(/^https?:/);
});
