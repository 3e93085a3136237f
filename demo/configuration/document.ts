import { contentRatings } from '../catalogue/ratings';
import type { Switches } from '../operator/types';
import { avatarIds } from '../pictures/avatars';
import { languageNames } from './languages';
import { mainMenu, type Page, pages } from './pages';
import { type Editorial, type Row, rows, type Source } from './rows';

type Options = { origin: string; preview: boolean; switches: Switches };

const displayConditions = {
  signedIn: { guestMode: { value: false } },
  standardProfile: { persona: { value: 'Standard' } },
  kidsProfile: { persona: { value: 'Kids' } },
};

const everyDevice = (address: string) => ({ bigScreen: address, tablet: address, mobile: address, pc: address });

const picture = (origin: string, name: string) => `${origin}/demo/pictures/${name}.svg`;

/** The client appends "&width=…&height=…" to such an address, so it needs a query to append to. */
const scene = (origin: string, name: string) => `${picture(origin, `scene-${name}`)}?look=plain`;

const parameters = (record: Record<string, string>) => Object.entries(record).map(([key, value]) => ({ key, value }));

const dynamicSource = ({ group, method, id, query = {} }: Source) => ({
  service: 'backend',
  subService: group,
  method,
  pathParameters: id ? parameters({ id }) : [],
  queryParameters: parameters(query),
});

/** Large banners, and the gallery on phones, show a picture alone, which must then say what it leads to. */
function editorialPicture(origin: string, template: string, { title, subtitle, picture: name }: Editorial) {
  const plain = scene(origin, name);
  const lettered = `${plain}&${new URLSearchParams({ title, note: subtitle ?? '' })}`;
  if (template === 'gallery') return { ...everyDevice(plain), mobile: lettered };
  return everyDevice(template.startsWith('banner_x') ? lettered : plain);
}

const editorialItem = (origin: string, template: string, editorial: Editorial) => ({
  type: 'editorial',
  title: editorial.title,
  subtitle: editorial.subtitle,
  backgroundImage: editorialPicture(origin, template, editorial),
  action: { actionType: 'PAGELINK', actionName: editorial.title, pageId: editorial.page },
});

const dynamicItem = (id: string, source: Source) => ({
  type: 'dynamic',
  dynamicSource: id,
  maxNumberOfElements: source.size,
});

function rowItems(origin: string, id: string, { template, editorials = [], source }: Row): [string, object][] {
  const links = editorials.map((entry, index): [string, object] => [
    `${id}-${index}`,
    editorialItem(origin, template, entry),
  ]);
  return source ? [...links, [`${id}-list`, dynamicItem(id, source)]] : links;
}

function module(origin: string, id: string, row: Row) {
  return {
    template: row.template,
    type: row.type ?? 'stripe',
    title: row.title,
    items: rowItems(origin, id, row).map(([itemId]) => itemId),
    displayConditions: row.condition,
    ...row.more,
  };
}

const page = ({ title, intent = 'BASIC', slug, style = 'standard', condition, rows: names }: Page) => ({
  title,
  intent,
  modules: names ?? [],
  pageStyle: style,
  slug: slug ?? title.replace(/[_[\]]/g, '').replace(/ /g, '-'),
  displayConditions: condition,
});

function pageStyles(origin: string) {
  const standard = {
    title: 'Standard',
    isDefault: true,
    backgroundColor: '#060E1D',
    bodyColor: '#EEEEEE',
    blackColor: '#000000',
    whiteColor: '#FFFFFF',
    foregroundColor: '#192234',
    primaryColor: '#FD6100',
    successColor: '#4A8C73',
    warningColor: '#F9A21C',
    errorColor: '#FF6464',
    contentMarker: { backgroundColor: '#FD6100', fontColor: '#FFFFFF', borderColor: '#FD6100' },
    logo: everyDevice(picture(origin, 'brand')),
  };
  return {
    standard,
    kids: { ...standard, title: 'Kids', isDefault: false, backgroundColor: '#1B1450', foregroundColor: '#2D2378' },
    welcome: {
      ...standard,
      title: 'Welcome',
      isDefault: false,
      backgroundImage: everyDevice(`${scene(origin, 'welcome')}&width=1080&height=1920`),
    },
  };
}

const menus = (origin: string) => ({
  main: {
    title: 'Main',
    menuType: 'main',
    menuItems: mainMenu.map(({ page: pageId, icon }) => ({ title: pages[pageId]?.title, icon, pageId, type: 'page' })),
  },
  customerService: {
    title: 'Customer service',
    menuType: 'customerService',
    menuItems: [
      { title: 'DEMO_HELP_QUESTIONS', subtitle: 'DEMO_HELP_QUESTIONS_HINT', url: `${origin}/demo/help/questions` },
      { title: 'DEMO_HELP_CONTACT', subtitle: 'DEMO_HELP_CONTACT_HINT', url: `${origin}/demo/help/contact` },
    ],
  },
});

const settings = (origin: string, { minimumVersion, forcedUpgrade }: Switches) => ({
  everyone: {
    name: 'Everyone',
    minimumVersion,
    forcedUpgrade: String(forcedUpgrade),
    errorCodeUrl: `${origin}/demo/help/%error_code_url%`,
    thirdPartyActivationUrl: `${origin}/demo/help/activation`,
    userProfiles: JSON.stringify(Object.fromEntries(avatarIds.map((id) => [id, picture(origin, `avatar-${id}`)]))),
    contentRatings: contentRatings.map((rating) => JSON.stringify(rating)),
    allowedWrongAttempts: '3',
    wrongAttemptsLockDuration: '60000',
  },
});

const languages = Object.fromEntries(
  Object.entries(languageNames).map(([code, language]) => [
    code,
    { code, language, flag: code, default: code === 'en', url: `<baseUrl>/demo/translations/${code}?key=<apiKey>` },
  ]),
);

export function configurationDocument({ origin, preview, switches }: Options) {
  const shownPages = Object.entries(pages).filter(([, { intent }]) => intent !== 'HOME' || !switches.withoutHomePage);
  const allRows = Object.entries(rows);
  return {
    groupId: '0b1f6a52-8f5e-4f0e-9f0e-5d3c1a7e2b10',
    // The about page shows this name.
    groupName: `Tavorin demo ${switches.configurationVersion}`,
    audienceName: preview ? 'Everyone, preview' : 'Everyone',
    projectName: 'Tavorin',
    pages: Object.fromEntries(shownPages.map(([id, entry]) => [id, page(entry)])),
    modules: Object.fromEntries(allRows.map(([id, row]) => [id, module(origin, id, row)])),
    items: Object.fromEntries(allRows.flatMap(([id, row]) => rowItems(origin, id, row))),
    dynamicSources: Object.fromEntries(
      allRows.flatMap(([id, { source }]) => (source ? [[id, dynamicSource(source)]] : [])),
    ),
    menus: menus(origin),
    displayConditions,
    pageStyles: pageStyles(origin),
    languages,
    settings: settings(origin, switches),
  };
}
