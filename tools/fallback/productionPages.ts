import { slugOf } from '../../demo/configuration/commonRecords';

/** The theme of a page. `rowsOfTheme` chooses the rows by it. */
export type Theme =
  | 'home'
  | 'mixed'
  | 'films'
  | 'series'
  | 'television'
  | 'catchup'
  | 'sport'
  | 'winter'
  | 'rental'
  | 'kids'
  | 'kidsCharacter'
  | 'myContent'
  | 'channel'
  | 'search';

export interface PageDraft {
  name: string;
  title?: string;
  slug: string;
  intent: string;
  style: string;
  condition?: string;
  rowCount: number;
  theme: Theme;
}

/** Slugs that an editor has typed, or that a page has kept after it was renamed. */
const ownSlugs: Record<string, string> = {
  MODULE_MAIN_MENU_SPORT_V2: 'sports-page',
  MODULE_MAIN_MENU_HOME_KIDS: 'TESTPAGE',
  MODULE_MAIN_MENU_TV_HUB_V2: 'SUBPAGETESTPAGEPREVIEWMODE',
  CHRISTMAS_COLLECTION: '<id>',
  SUBPAGE_CU_MOVIES: 'SUBPAGEMOBILECUMOVIES',
  SUBPAGE_CU_SERIES: 'SUBPAGEMOBILECUSERIES',
  SUBPAGE_SPORT_HANDBALL_EC: 'SUBPAGESPORTHANDBALLWC',
  GENRES_PAGE_TEST: 'testgenrepage',
  MILANO_CORTINA_SUBPAGE_LUGE: 'SEARCHLIVEMILANOCORTINALUGE',
};

const page = (title: string, theme: Theme, rowCount: number, more: Partial<PageDraft> = {}): PageDraft => ({
  name: title,
  title,
  slug: ownSlugs[title] ?? slugOf(title),
  intent: 'BASIC',
  style: 'standard',
  theme,
  rowCount,
  ...more,
});

type Counts = Record<string, number>;

const family = (prefix: string, theme: Theme, counts: Counts, more: Partial<PageDraft> = {}): PageDraft[] =>
  Object.entries(counts).map(([name, rowCount]) => page(prefix + name, theme, rowCount, more));

const untitled = (slug: string, theme: Theme, rowCount: number): PageDraft => ({
  ...page(slug.replace('-<id>', ' (2)'), theme, rowCount),
  title: undefined,
  slug,
});

/**
 * The pages for partners' content, with the number of their rows. Most of them have a style with the partner's colours.
 */
const partnerPages = family('PARTNER_PAGE_', 'mixed', {
  VIAPLAY: 17,
  TV2PLAY: 15,
  LOVE_NATURE: 6,
  NORDISKFILM: 9,
  NONSTOP: 5,
  HBOMAX: 16,
  KANAL5SE: 4,
  BBCNORDIC: 9,
  MTVKATSOMO: 7,
  CMORE: 11,
  TV4: 13,
  VFILM: 8,
  SKYSHOWTIME: 14,
  MOONBUG: 4,
  OUTFLIX: 3,
  DIZI: 3,
  MEZZO: 2,
  FILMFAVORITER: 0,
}).map((entry) => (/KANAL5SE|MTVKATSOMO|MEZZO/.test(entry.name) ? entry : { ...entry, style: entry.name }));

const partnerConditions: Record<string, string> = {
  PARTNER_PAGE_NORDISKFILM: 'nordiskFilmCountries',
  PARTNER_PAGE_MTVKATSOMO: 'finland',
  PARTNER_PAGE_CMORE: 'cMoreCountries',
  PARTNER_PAGE_TV2PLAY: 'norway',
  SERIES_GENRE_PAGE_REALITY_NORWAY: 'norway',
  PARTNER_PAGE_KANAL5SE: 'sweden',
  PARTNER_PAGE_TV4: 'sweden',
};

/**
 * In kids mode, each character has a page. This many of these pages have a second row, which links to the pages of the
 * other characters.
 */
const CHARACTERS_WITH_LINKS = 12;

const kidsCharacters = [
  ...'SPONGEBOB BAMSE BABYSHARK PIPPI COCOMELON MAMMAMU PINGU GRETA BING BYGGAREBOB ALFONS BRANDMAN_SAM'.split(' '),
  ...'BLIPPI HUNDEN_IB LOUDHOUSE MINIONS BARBIE SONIC AVATAR TMNT ANGRY_BIRDS SHAUN LOONEY_TUNES'.split(' '),
  ...'BARBAPAPA THOMAS BABBLARNA SABELTAND MASHA ADVENTURE_TIME ICEAGE DORA PAW_PATROL'.split(' '),
  ...'PETTSON_FINDUS TEENTITANS NINJAGO'.split(' '),
].map((name) => `SUBPAGE_KIDS_MODE_${name}`);

const kidsModePages = [...kidsCharacters, 'DRAGON_SUBPAGE_KIDS_MODE', 'KUNGFUPANDA_SUBPAGE_KIDS_MODE'].map(
  (title, index) => page(title, 'kidsCharacter', index < CHARACTERS_WITH_LINKS ? 2 : 1, { style: 'kids' }),
);

const inEach = (names: string, rowCount: number): Counts =>
  Object.fromEntries(names.split(' ').map((name) => [name, rowCount]));

const basicPages: PageDraft[] = [
  ...family('MODULE_MAIN_MENU_', 'films', { FILM_SERIES: 19 }),
  ...family('MODULE_MAIN_MENU_', 'series', { SERIES: 26 }),
  ...family('MODULE_MAIN_MENU_', 'films', { MOVIES: 23 }),
  ...family('MODULE_MAIN_MENU_', 'television', { TV_HUB: 17 }),
  ...family('MODULE_MAIN_MENU_', 'sport', { SPORT: 12 }),
  ...family('MODULE_MAIN_MENU_', 'catchup', { CATCHUP: 1 }),
  ...family('MODULE_MAIN_MENU_', 'sport', { SPORT_V2: 29 }),
  ...family('MODULE_MAIN_MENU_', 'television', { TV_HUB_V2: 19 }),
  ...partnerPages,
  ...family('MOVIE_GENRE_PAGE_', 'films', {
    DOCUMENTARY: 5,
    ACTION: 10,
    HORROR: 3,
    COMEDY: 9,
    DRAMA: 8,
    KIDS: 6,
    NORDIC: 7,
  }),
  ...family('SERIES_GENRE_PAGE_', 'series', {
    DOCUMENTARY: 2,
    REALITY_NORWAY: 1,
    REALITY: 3,
    COMEDY: 4,
    KIDS: 3,
    DRAMA: 4,
    ACTION: 2,
  }),
  ...family('RENTAL_GENRE_PAGE_', 'rental', inEach('THRILLER SCI-FI ACTION ADVENTURE WESTERN HORROR COMEDY DRAMA', 1)),
  untitled('RENTALGENREPAGEDOCUMENTARY', 'rental', 2),
  untitled('MOVIEGENREPAGESCIFI', 'films', 3),
  untitled('MOVIEGENREPAGENORDIC-<id>', 'films', 5),
  untitled('MOVIEGENREPAGEWESTERN', 'films', 2),
  untitled('SERIESGENREPAGENORDIC', 'series', 4),
  page('SUBPAGE_KIDS_AREA', 'kids', 17),
  page('SUBPAGE_KIDS_AREA_V2', 'kids', 25, { style: 'kids' }),
  ...kidsModePages,
  ...family('SUBPAGE_SPORT_', 'sport', {
    SOCCER: 33,
    HOCKEY: 14,
    MOTORSPORT: 9,
    TENNIS: 7,
    GOLF: 5,
    CYCLING: 5,
    ATHLETICS: 4,
    HANDBALL: 6,
    UEFA_WOMENS_EURO: 4,
    WINTERSPORT: 6,
    HANDBALL_EC: 2,
    BASKETBALL: 2,
    DART: 2,
    SNOOKER: 2,
    CHESS: 2,
    BADMINTON: 2,
  }),
  page('MILANO_CORTINA_COLLECTION_PAGE', 'winter', 14),
  ...family(
    'MILANO_CORTINA_SUBPAGE_',
    'winter',
    inEach(
      'ALPINE CURLING ICEHOCKEY CROSSCOUNTRY SKIJUMPING FIGURESKATING SNOWBOARD BIATHLON SPEEDSKATING LUGE FREESTYLE BOB SKELETON NORDIC_COMBINED SKI_MOUNTAINEERING',
      1,
    ),
  ),
  ...family(
    'SUBPAGE_CU_',
    'catchup',
    inEach('NEWS ENTERTAINMENT KIDS REALITY INSPIRATIONAL DOCUMENTARIES MOVIES FOOD MUSIC LIFESTYLE NATURE SERIES', 1),
  ),
  page('EARTH_COLLECTION', 'mixed', 6, { style: 'EARTH_COLLECTION' }),
  page('EASTER_COLLECTION', 'mixed', 12, { style: 'EASTER_COLLECTION' }),
  page('CHRISTMAS_COLLECTION', 'mixed', 17, { style: 'CHRISTMAS_COLLECTION' }),
  page('NOW_ON_TV_COLLECTION_PAGE', 'television', 1),
  page('COLLECTION_PAGE_EURO_2024', 'sport', 10),
  page('CHANNELS_COLLECTION_PAGE', 'television', 1),
  page('MEGA_MOVIE_WEEK_COLLECTION_PAGE', 'films', 1),
  page('SUBPAGE_RENTAL_STORE', 'rental', 23),
  page('TEST PAGE - To be removed', 'films', 5),
  page('TEST_PAGE_PREVIEW_MODE', 'home', 40),
  page('GENRES_PAGE_TEST', 'series', 2),
].map((entry) => ({ ...entry, condition: partnerConditions[entry.name] }));

const withIntent = (title: string, intent: string, more: Partial<PageDraft> = {}) =>
  page(title, 'mixed', 0, { intent, ...more });

/**
 * The pages with a special purpose, by their positions in the document (counted from 1). If two pages have the same
 * intent, the client uses the first one.
 */
const placedPages: Record<number, PageDraft> = {
  2: page('MODULE_MAIN_MENU_HOME', 'home', 52, { intent: 'HOME', condition: 'standardProfile' }),
  29: withIntent('[VOD Series Details]', 'VOD_SERIES_DETAILS'),
  30: withIntent('[VOD Movies Detail]', 'VOD_MOVIE_DETAILS'),
  36: withIntent('MODULE_MAIN_MENU_EPG', 'EPG'),
  37: page('MODULE_MAIN_MENU_MY_CONTENT', 'myContent', 5, { intent: 'FAVOURITES', condition: 'signedIn' }),
  43: withIntent('SETTINGS_SECTION_TITLE', 'SETTINGS'),
  45: page('[Channel Details]', 'channel', 7, { intent: 'CHANNEL_DETAILS' }),
  46: withIntent('[Auto Collection]', 'AUTO_COLLECTION'),
  47: withIntent('[TV Player]', 'TV_PLAYER'),
  48: withIntent('[TV Series Details]', 'TV_SERIES_DETAILS'),
  49: withIntent('[TV Single Details]', 'TV_MOVIE_DETAILS'),
  50: withIntent('[Login]', 'LOGIN', { style: 'login' }),
  51: withIntent('[Welcome]', 'WELCOME', { style: 'welcome' }),
  52: withIntent('[VOD Player]', 'VOD_PLAYER'),
  53: page('MODULE_MAIN_MENU_SEARCH', 'search', 4, { intent: 'SEARCH' }),
  68: page('MODULE_MAIN_MENU_HOME_KIDS', 'kids', 27, { intent: 'HOME', style: 'kids', condition: 'kidsProfile' }),
  71: withIntent('[Sign Up Page]', 'SIGNUP'),
};

/** All pages in the order of the document: `placedPages` at their positions, and all others between them. */
export const pageDrafts: PageDraft[] = [...basicPages];
for (const [position, draft] of Object.entries(placedPages)) pageDrafts.splice(Number(position) - 1, 0, draft);
