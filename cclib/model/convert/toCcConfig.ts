import type { CCLogger } from 'cclib/ccLogger';
import { DisplayCondition, type DisplayContext } from 'cclib/filters/displayCondition';
import type { DisplayConditionResolver } from 'cclib/filters/displayConditionResolver';
import type { Config } from 'cclib/serialization/config';
import type { Module, PageStyle } from 'cclib/serialization/pages';
import { CcAdSettings, CcConfig, CcFeatureFlags, CcLanguage, CcSettings } from '../ccConfig';
import { CcMenuType, CcPageIntent } from '../enumerations';
import type { CcItem } from '../items';
import { type CcPageConfig, CcPageStyle } from '../pages';
import { textOf } from '../valueRecord';
import { toCcDynamicSource, toCcItem } from './items';
import { lookUp, mapEntries } from './lookUp';
import { toCcMainMenu } from './menus';
import { filterMultipleGallery, type PageStyles, toCcModule, toCcPageConfig, toCcPageStyle } from './pages';

const { Context } = DisplayCondition;

/** Whether an entry with this display condition is shown. */
type IsShown = (conditionId: string | null, context: DisplayContext) => boolean;

/**
 * Converts the document into the public model. Entries that the resolver hides are left out, and ids are replaced by
 * the records that they refer to. The order of the document stays the same. An error that the resolver throws is not
 * caught.
 *
 * The conversions copy the fields of the document's records with a spread. Fields that a record doesn't have yet stand
 * before the spread, as in `{ newField, ...record }`. In the opposite order, script engines need several times as long,
 * which is noticeable in documents with thousands of items.
 */
export function toCcConfig(config: Config, resolver: DisplayConditionResolver, logger: CCLogger): CcConfig {
  const isShown: IsShown = (conditionId, context) =>
    resolver.isDisplayable(lookUp(config.displayConditions, conditionId), context);
  /** Returns those entries of one of the document's maps that the user may see. */
  const shown = <Entry extends { displayConditions: string | null }>(
    entries: Iterable<[string, Entry]>,
    context: DisplayContext,
  ) => [...entries].filter(([, { displayConditions }]) => isShown(displayConditions, context));

  const pageStyles = toPageStyles(config.pageStyles);
  const dynamicSources = mapEntries(config.dynamicSources, toCcDynamicSource);
  const items = mapEntries(shown(config.items, Context.ITEMS), (item, id) => toCcItem(item, id, dynamicSources));
  const autoCollectionPage = getAutoCollection(config, items, pageStyles, isShown);
  const modules = mapEntries(shown(config.modules, Context.MODULE), (module, id) =>
    toCcModule(module, id, items, autoCollectionPage),
  );
  const pages = mapEntries(shown(config.pages, Context.PAGE), (page, id) =>
    filterMultipleGallery(toCcPageConfig(page, id, modules, pageStyles)),
  );

  const menus = [...config.menus];
  // Each sub-menu is converted once, before the menus that refer to it, because several menu items may open the same
  // one.
  const subMenus = mapEntries(
    menus.filter(([, { menuType }]) => menuType === CcMenuType.SUB_MENU),
    (menu) => toCcMainMenu(menu, pages, logger),
  );
  const topMenus = menus.filter(([, { menuType }]) => menuType !== CcMenuType.SUB_MENU);
  const shownMenus = shown(topMenus, Context.MENU).map(([, menu]) => toCcMainMenu(menu, pages, logger, subMenus));

  for (const { settingsMap } of config.settings) logger.logMessage(`settings before filtering ${textOf(settingsMap)}`);

  return new CcConfig({
    groupId: config.groupId,
    groupName: config.groupName,
    audienceName: config.audienceName,
    projectName: config.projectName,
    pages: [...pages.values()],
    modules: [...modules.values()],
    menus: shownMenus,
    settings: new CcSettings(firstShown(config.settings, isShown, Context.SETTINGS)),
    languages: [...config.languages.values()].map((language) => new CcLanguage(language)),
    defaultPageStyle: pageStyles.standard,
    featureFlags: new CcFeatureFlags({
      settingsMap: firstShown(config.featureFlags, isShown, Context.FEATURE_FLAGS)?.featureFlagsMap ?? new Map(),
    }),
    experimentalAdSettings: shown(config.adSettings, Context.SETTINGS).map(
      ([, adSettings]) => new CcAdSettings({ adType: adSettings.type, ...adSettings }),
    ),
  });
}

function toPageStyles(documentStyles: ReadonlyMap<string, PageStyle>): PageStyles {
  const byId = mapEntries(documentStyles, toCcPageStyle);
  return { byId, standard: [...byId.values()].find(({ isDefault }) => isDefault) ?? new CcPageStyle() };
}

/**
 * Returns the template for collection pages (the page with the intent AUTO_COLLECTION), or null if there is none. Each
 * module gets its own copy, so the template's display condition is checked like a module's. Only the template's first
 * module is used.
 */
function getAutoCollection(
  config: Config,
  items: ReadonlyMap<string, CcItem>,
  pageStyles: PageStyles,
  isShown: IsShown,
): CcPageConfig | null {
  const entry = [...config.pages].find(
    ([, { intent, displayConditions }]) =>
      intent === CcPageIntent.AUTO_COLLECTION && isShown(displayConditions, Context.MODULE),
  );
  if (!entry) return null;
  const [id, page] = entry;
  const firstModule = page.modules.slice(0, 1).flatMap((moduleId): [string, Module][] => {
    const module = config.modules.get(moduleId);
    return module ? [[moduleId, module]] : [];
  });
  const modules = mapEntries(firstModule, (module, moduleId) => toCcModule(module, moduleId, items, null));
  return toCcPageConfig(page, id, modules, pageStyles);
}

/** Returns the first group whose display condition holds. The groups are alternatives, so all others are ignored. */
const firstShown = <Group extends { displayConditionId: string | null }>(
  groups: readonly Group[],
  isShown: IsShown,
  context: DisplayContext,
): Group | undefined => groups.filter(({ displayConditionId }) => isShown(displayConditionId, context))[0];
