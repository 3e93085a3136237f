import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import type { StoreState } from '../state';
import { preloadConfigSuccess } from './actions';
import { configReducer } from './reducer';
import * as selectors from './selectors';
import type { ConfigSlice } from './types';

const initial = configReducer(undefined, { type: 'none' });
const aState = (config: object = {}) => ({ config: { ...initial, ...config } }) as unknown as StoreState;

test('the selectors return defaults before the first configuration is loaded', () => {
  const state = aState();
  expect(selectors.selectMainMenuPagesConfig(state)).toEqual([]);
  expect(selectors.selectChannelDetailsModules(state)).toEqual([]);
  expect(selectors.selectIfUserNeedsToLogin(state)).toBeUndefined();
  expect(selectors.selectPageStylingByIntent('HOME')(state)).toBe(DEFAULT_PAGE_STYLING);
  expect(selectors.selectConfigNextUpdateTime(state)).toBeUndefined();
  expect(selectors.selectEpgChunkTimeLength(state)).toBe(21_600_000);
});

test('the tab bar shows at most five pages, without the search and tabs that have no page', () => {
  const ids = ['a', 'find', 'gone', 'b', 'c', 'd', 'e', 'f'];
  const content = {
    main_menu: ids.map((id) => ({ id, title: id, icon: '' })),
    configs: ids.filter((id) => id !== 'gone').map((id) => ({ id, intent: id === 'find' ? 'SEARCH' : 'BASIC' })),
  };
  const tabs = selectors.selectMainMenuPagesConfig(aState({ content }));
  expect(tabs.map(({ config }) => config.id)).toEqual(['a', 'b', 'c', 'd', 'e']);
});

test.each([
  [['films', 'MODULE_MAIN_MENU_HOME'], 'MODULE_MAIN_MENU_HOME'],
  [['films', 'HOME of kids'], 'HOME of kids'],
  [['films', 'series'], 'films'],
  [[], 'MODULE_MAIN_MENU_HOME'],
])('among the tabs %j, the home tab is %s', (titles, home) => {
  const main_menu = titles.map((title) => ({ id: title, title, icon: '' }));
  const configs = titles.map((id) => ({ id, intent: id.includes('HOME') ? 'HOME' : 'BASIC' }));
  expect(selectors.selectHomeTab(aState({ content: { main_menu, configs } }))).toBe(home);
});

test('the next update time stays the same until the configuration is checked again', () => {
  const config: ConfigSlice = {
    ...initial,
    api: { update_interval: 10_800_000, update_interval_randomizer: 300_000 },
    lastUpdate: 1000,
  };
  const time = selectors.selectConfigNextUpdateTime(aState(config)) ?? 0;
  expect(time).toBeGreaterThan(1000 + 10_500_000);
  expect(time).toBeLessThanOrEqual(1000 + 10_800_000);
  expect(selectors.selectConfigNextUpdateTime(aState({ ...config, hasDevMode: true }))).toBe(time);
  const checked = configReducer(config, preloadConfigSuccess(90_000_000, false));
  expect(selectors.selectConfigNextUpdateTime(aState(checked))).toBeGreaterThan(90_000_000);
});

test('a guest gets the entitlement tag of the given country, or else that of the device’s country', () => {
  const guest_entitlement_tag = [
    { language: 'no', value: 'norway' },
    { language: 'se', value: 'sweden' },
  ];
  const state = aState({ app: { authentication: { guest_entitlement_tag } } });
  expect(selectors.selectGuestEntitlementTagByLanguage('se')(state)).toBe('sweden');
  expect(selectors.selectGuestEntitlementTagByLanguage('sv')(state)).toBe('norway');
});

test('the customer service menu needs a parent entry and at least one other', () => {
  const parent = { id: 'p', title: 'p', action: { type: 'parent_menu' } };
  const entry = { id: 'e', title: 'e', action: { type: 'customer_service' } };
  const menuOf = (...entries: object[]) =>
    selectors.selectCustomerService(aState({ app: { customer_service: { customer_service: entries } } }));
  expect(menuOf(entry, parent)).toEqual({ ...parent, action: { type: 'parent_menu', subpages: [entry] } });
  expect(menuOf(parent)).toBeUndefined();
  expect(menuOf(entry)).toBeUndefined();
});
