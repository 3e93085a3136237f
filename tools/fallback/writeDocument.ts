import { dynamicSource, languages, slugOf } from '../../demo/configuration/commonRecords';
import type { Source } from '../../demo/configuration/rows';
import { cardImage, pageBackground, settings } from './commonSections';
import { uuidAt, uuidOf } from './identifiers';
import type { DocumentPlan, Page, Row, Tile } from './plan';

type Records = Record<string, object>;

/** Creates the records of a document, and the ids with which they refer to each other. */
export function writeDocument(plan: DocumentPlan) {
  const idOf = (kind: string, name: string) => uuidOf(plan.groupName, kind, name);
  const pagesByName = new Map(plan.pages.map((page) => [page.name, page]));
  const rows = plan.rowOrder ?? [...new Set(plan.pages.flatMap((page) => page.rows))];
  const rowIds = new Map(
    rows.map((row, index) => [row, uuidAt(index, rows.length, plan.groupName, 'module', row.name)]),
  );
  const items: Records = {};
  const dynamicSources: Records = {};

  const conditionId = (name: string | undefined) => name && idOf('condition', name);

  function tileItem({ title, page }: Tile) {
    const target = pagesByName.get(page);
    if (!target) throw new Error(`The tile "${title}" opens a page that does not exist: ${page}`);
    return {
      type: 'editorial',
      title,
      backgroundImage: cardImage(`${target.style === 'kids' ? 'kids-' : ''}${slugOf(page).toLowerCase()}`),
      action: { actionType: 'PAGELINK', actionName: title, pageId: idOf('page', page) },
      // A card has the same display condition as the page that it opens. Otherwise, viewers could open a page that is
      // hidden from them.
      displayConditions: conditionId(target.condition),
    };
  }

  function sourceItem(source: Source) {
    const record = dynamicSource(source);
    const id = idOf('source', JSON.stringify(record));
    dynamicSources[id] = record;
    return { type: 'dynamic', maxNumberOfElements: source.size, dynamicSource: id };
  }

  function itemsOf(row: Row): string[] {
    const records = [...(row.tiles ?? []).map(tileItem), ...(row.sources ?? []).map(sourceItem)];
    return records.map((record, index) => {
      const id = idOf('item', `${row.name} ${index}`);
      items[id] = record;
      return id;
    });
  }

  function moduleRecord(row: Row) {
    const itemIds = itemsOf(row);
    const { title, autoCollection = false } = row;
    return {
      template: row.template,
      type: row.type ?? 'stripe',
      title,
      items: itemIds.length > 0 ? itemIds : undefined,
      autoCollection,
      autoScroll: row.autoScroll,
      viewAllCardPlacement: autoCollection ? 'end' : undefined,
      includeProviderLogoCard: false,
      pinnable: false,
      invisible: row.invisible ?? false,
      hideContentMarker: false,
      slug: autoCollection ? (row.slug ?? slugOf(title ?? row.name)) : undefined,
      contentWorld: false,
      preview: row.preview ?? false,
      topTen: row.topTen ?? false,
      alterateBehaviour: row.withoutAlternative ? undefined : false,
      displayConditions: conditionId(row.condition),
    };
  }

  function pageRecord(page: Page) {
    const moduleIds = page.rows.map((row) => rowIds.get(row));
    return {
      title: page.title,
      intent: page.intent,
      modules: moduleIds.length > 0 ? moduleIds : undefined,
      pageStyle: page.style && idOf('style', page.style),
      backgroundImage: page.background && pageBackground(page.background),
      increasedTopMargin: page.background ? false : undefined,
      slug: page.slug.replace('<id>', idOf('page', page.name)),
      displayConditions: conditionId(page.condition),
    };
  }

  const named = (kind: string, records: Records): Records =>
    Object.fromEntries(Object.entries(records).map(([name, record]) => [idOf(kind, name), record]));

  const menus = plan.mainMenus.map(({ title, condition, entries }) => [
    title,
    {
      title,
      menuType: 'main',
      menuItems: entries.map(({ page, icon }) => ({
        icon,
        pageId: idOf('page', page),
        title: pagesByName.get(page)?.title,
        type: 'page',
      })),
      displayConditions: conditionId(condition),
    },
  ]);

  // `pageRecord` and `moduleRecord` also add entries to `items` and `dynamicSources`, so they must run before the
  // document is put together.
  const pages = Object.fromEntries(plan.pages.map((page) => [idOf('page', page.name), pageRecord(page)]));
  const modules = Object.fromEntries(rows.map((row) => [rowIds.get(row)!, moduleRecord(row)]));

  return {
    groupId: idOf('group', ''),
    groupName: plan.groupName,
    lastUpdate: plan.lastUpdate,
    audienceName: 'Mobile - iOS >=5.8.0',
    projectName: plan.projectName,
    pages,
    modules,
    items,
    menus: named('menu', Object.fromEntries(menus)),
    dynamicSources,
    settings: { [idOf('settings', '')]: settings },
    displayConditions: named('condition', plan.conditions),
    pageStyles: named('style', plan.styles),
    languages: named('language', Object.fromEntries(languages.map((language) => [language.code, language]))),
  };
}
