import type { Switches } from '../operator/types';
import {
  displayConditions,
  dynamicSource,
  everyDevice,
  kidsColours,
  languages,
  pageColours,
  pictureAddress,
  sceneAddress,
  settingsForEveryone,
  slugOf,
} from './commonRecords';
import { mainMenu, type Page, pages } from './pages';
import { type Editorial, type Row, rows, type Source } from './rows';

type Options = { origin: string; preview: boolean; switches: Switches };

/** On phones, the gallery shows only the picture, so the picture itself must contain the title. */
function editorialPicture(origin: string, template: string, { title, picture: name, genre }: Editorial) {
  const plain = `${sceneAddress(origin, name)}&genre=${genre}`;
  return { ...everyDevice(plain), ...(template === 'gallery' && { mobile: `${plain}&title=${title}` }) };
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

/** Returns the sources of a row with their ids, in the order in which the row shows their items. */
const listsOf = (id: string, { source, rest }: Row): [string, Source][] => [
  ...(source ? [[id, source] as [string, Source]] : []),
  ...(rest ? [[`${id}-rest`, rest] as [string, Source]] : []),
];

function rowItems(origin: string, id: string, row: Row): [string, object][] {
  const { template, editorials = [] } = row;
  const links = editorials.map((entry, index): [string, object] => [
    `${id}-${index}`,
    editorialItem(origin, template, entry),
  ]);
  const lists = listsOf(id, row).map(([list, source]): [string, object] => [`${list}-list`, dynamicItem(list, source)]);
  return [...links, ...lists];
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
  slug: slug ?? slugOf(title),
  displayConditions: condition,
});

function pageStyles(origin: string) {
  const standard = {
    title: 'Standard',
    isDefault: true,
    ...pageColours,
    logo: everyDevice(pictureAddress(origin, 'brand')),
  };
  return {
    standard,
    kids: { ...standard, title: 'Kids', isDefault: false, ...kidsColours },
    welcome: {
      ...standard,
      title: 'Welcome',
      isDefault: false,
      backgroundImage: {
        ...everyDevice(`${sceneAddress(origin, 'welcome')}&width=1920&height=1200`),
        mobile: `${sceneAddress(origin, 'welcome')}&width=1080&height=1920`,
      },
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
      allRows.flatMap(([id, row]) => listsOf(id, row).map(([list, source]) => [list, dynamicSource(source)])),
    ),
    menus: menus(origin),
    displayConditions,
    pageStyles: pageStyles(origin),
    languages: Object.fromEntries(languages.map((language) => [language.code, language])),
    settings: {
      everyone: {
        ...settingsForEveryone(origin),
        minimumVersion: switches.minimumVersion,
        forcedUpgrade: String(switches.forcedUpgrade),
      },
    },
  };
}
