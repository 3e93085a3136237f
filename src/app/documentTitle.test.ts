import { documentTitle } from './documentTitle';

test.each([
  ['a tab', undefined, { moduleConfig: { title: 'MODULE_MAIN_MENU_HOME' } }, 'Home – Tavorin'],
  ['a film', undefined, { item: { title: 'ISFJORDEN_2' } }, 'ISFJORDEN_2 – Tavorin'],
  ['a page of the settings', undefined, { name: 'SETTINGS_APP_LANGUAGE' }, 'App Language – Tavorin'],
  ['the player', { title: 'Isfjorden' }, undefined, 'Isfjorden – Tavorin'],
  ['a page whose title has no text', undefined, { title: 'UNKNOWN_PAGE' }, 'Tavorin'],
  ['a screen without a title', undefined, undefined, 'Tavorin'],
])('the tab of the browser names %s', (_page, options, params, title) => {
  expect(documentTitle(options, { params })).toBe(title);
});
