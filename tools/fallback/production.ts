import { displayConditions } from '../../demo/configuration/commonRecords';
import { pageBackground, pageStyle, standardStyles } from './commonSections';
import type { DocumentPlan, Row } from './plan';
import { type PageDraft, pageDrafts } from './productionPages';
import { rowsOfTheme } from './productionRows';

/**
 * Some rows are on two pages. Each entry describes a group of them: the page `to` also shows `count` rows of the page
 * `from`, beginning at the index `first`.
 */
const sharedRows: readonly { from: string; first: number; count: number; to: string }[] = [
  { from: 'MODULE_MAIN_MENU_HOME', first: 0, count: 30, to: 'TEST_PAGE_PREVIEW_MODE' },
  { from: 'MODULE_MAIN_MENU_HOME', first: 30, count: 6, to: 'MODULE_MAIN_MENU_FILM_SERIES' },
  { from: 'MODULE_MAIN_MENU_HOME', first: 0, count: 2, to: 'MODULE_MAIN_MENU_TV_HUB' },
  { from: 'MODULE_MAIN_MENU_HOME', first: 0, count: 1, to: 'NOW_ON_TV_COLLECTION_PAGE' },
  { from: 'MODULE_MAIN_MENU_HOME', first: 1, count: 1, to: 'CHANNELS_COLLECTION_PAGE' },
  { from: 'MODULE_MAIN_MENU_TV_HUB', first: 0, count: 10, to: 'MODULE_MAIN_MENU_TV_HUB_V2' },
  { from: 'MODULE_MAIN_MENU_SPORT', first: 0, count: 9, to: 'MODULE_MAIN_MENU_SPORT_V2' },
  { from: 'MODULE_MAIN_MENU_SPORT', first: 0, count: 8, to: 'SUBPAGE_SPORT_SOCCER' },
  { from: 'SUBPAGE_KIDS_AREA', first: 0, count: 10, to: 'SUBPAGE_KIDS_AREA_V2' },
  { from: 'MODULE_MAIN_MENU_MOVIES', first: 0, count: 5, to: 'TEST PAGE - To be removed' },
  { from: 'MODULE_MAIN_MENU_SERIES', first: 0, count: 5, to: 'MODULE_MAIN_MENU_FILM_SERIES' },
  { from: 'MODULE_MAIN_MENU_SERIES', first: 5, count: 2, to: 'GENRES_PAGE_TEST' },
];

const draftsByName = new Map(pageDrafts.map((draft) => [draft.name, draft]));
const ownRowsByPage = new Map<string, Row[]>();

const borrowedRows = ({ name }: PageDraft): Row[] =>
  sharedRows
    .filter(({ to }) => to === name)
    .flatMap(({ from, first, count }) => ownRows(draftsByName.get(from)!).slice(first, first + count));

/**
 * Returns the rows that a page doesn't borrow from others. They are created only once, because a row on two pages must
 * be a single record.
 */
function ownRows(draft: PageDraft): Row[] {
  const cached = ownRowsByPage.get(draft.name);
  if (cached) return cached;
  const borrowed = borrowedRows(draft);
  const count = draft.rowCount - borrowed.length;
  const made = count > 0 ? rowsOfTheme(draft, count, borrowed) : [];
  if (made.length !== count) throw new Error(`${draft.name} has ${made.length} rows of its own instead of ${count}`);
  ownRowsByPage.set(draft.name, made);
  return made;
}

const partnerColours: Record<string, string> = {
  PARTNER_PAGE_VIAPLAY: '#1C1030',
  PARTNER_PAGE_TV2PLAY: '#2A0E12',
  PARTNER_PAGE_LOVE_NATURE: '#0B2415',
  PARTNER_PAGE_NORDISKFILM: '#101A2E',
  PARTNER_PAGE_NONSTOP: '#1A1A1A',
  PARTNER_PAGE_HBOMAX: '#12082B',
  PARTNER_PAGE_BBCNORDIC: '#1B0F18',
  PARTNER_PAGE_CMORE: '#07202A',
  PARTNER_PAGE_TV4: '#2B0A0A',
  PARTNER_PAGE_VFILM: '#0D1F24',
  PARTNER_PAGE_SKYSHOWTIME: '#160B33',
  PARTNER_PAGE_MOONBUG: '#102B3F',
  PARTNER_PAGE_OUTFLIX: '#26102B',
  PARTNER_PAGE_DIZI: '#2B1608',
  PARTNER_PAGE_FILMFAVORITER: '#1F1A0A',
  EARTH_COLLECTION: '#08251C',
  EASTER_COLLECTION: '#2B260B',
  CHRISTMAS_COLLECTION: '#2B0B10',
};

const tabsOfStandardProfiles = [
  { page: 'MODULE_MAIN_MENU_HOME', icon: 'ico_home' },
  { page: 'MODULE_MAIN_MENU_TV_HUB', icon: 'ico_tv' },
  { page: 'MODULE_MAIN_MENU_FILM_SERIES', icon: 'ico_movies' },
  { page: 'MODULE_MAIN_MENU_SPORT_V2', icon: 'ico_star' },
  { page: 'MODULE_MAIN_MENU_MY_CONTENT', icon: 'ico_bookmark_solid' },
  { page: 'MODULE_MAIN_MENU_CATCHUP', icon: 'ico_on_demand' },
  { page: 'MODULE_MAIN_MENU_SEARCH', icon: '' },
  { page: 'SETTINGS_SECTION_TITLE', icon: '' },
];

const tabsOfKids = [
  { page: 'MODULE_MAIN_MENU_HOME_KIDS', icon: 'ico_home' },
  { page: 'SUBPAGE_KIDS_AREA_V2', icon: 'ico_kids' },
  { page: 'MODULE_MAIN_MENU_SEARCH', icon: '' },
  { page: 'SETTINGS_SECTION_TITLE', icon: '' },
];

export const productionPlan: DocumentPlan = {
  groupName: 'ALL PLATFORMS Fallback',
  projectName: 'Tavorin TV',
  lastUpdate: '2026-02-18T14:20:36',
  pages: pageDrafts.map((draft) => ({ ...draft, rows: [...borrowedRows(draft), ...ownRows(draft)] })),
  styles: {
    ...standardStyles,
    login: pageStyle('Login', { backgroundImage: pageBackground('welcome') }),
    welcome: pageStyle('Welcome', { backgroundImage: pageBackground('welcome') }),
    ...Object.fromEntries(
      Object.entries(partnerColours).map(([name, backgroundColor]) => [name, pageStyle(name, { backgroundColor })]),
    ),
  },
  conditions: {
    ...displayConditions,
    norway: { countries: { is: true, value: ['no'] } },
    sweden: { countries: { is: true, value: ['se'] } },
    finland: { countries: { is: true, value: ['fi'] } },
    nordiskFilmCountries: { countries: { is: true, value: ['no', 'dk'] } },
    cMoreCountries: { countries: { is: true, value: ['se', 'dk', 'fi'] } },
  },
  mainMenus: [
    { title: 'Main menu', condition: 'standardProfile', entries: tabsOfStandardProfiles },
    { title: 'Main menu for kids', condition: 'kidsProfile', entries: tabsOfKids },
  ],
};
