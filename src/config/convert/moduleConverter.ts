import { getModuleStyle } from 'src/config/cardGeometry';
import {
  type CCQCcItem,
  type CCQCcItemAction,
  CCQCcItemType,
  type CCQCcModule,
  CCQCcModuleTemplate,
} from 'src/config/libraryAliases';
import {
  type AppModuleConfig,
  type EditorialAction,
  type EditorialItem,
  EditorialTypes,
  type ModuleCollection,
  type ModuleSource,
} from 'src/config/types';
import { isAndroid } from 'src/platform/os';
import { getItemDataSource } from './dataSource';
import { getEditorialItemBackground } from './deviceImage';

const isEditorial = ({ type }: CCQCcItem) => type === CCQCcItemType.EDITORIAL;

const getModuleDataSource = (items: readonly CCQCcItem[]) =>
  getItemDataSource(items.find((item) => !isEditorial(item) && item.dynamicSource));

const getEditorialType = (template: CCQCcModuleTemplate) =>
  template === CCQCcModuleTemplate.BUTTON ? EditorialTypes.EDITORIAL_BUTTON : EditorialTypes.EDITORIAL;

function getCollection({ collectionPage }: CCQCcModule): ModuleCollection | undefined {
  const module = collectionPage?.modules[0];
  if (!collectionPage || !module) return undefined;
  return {
    id: collectionPage.id,
    title: collectionPage.title ?? '',
    type: module.template.name,
    datasource: getModuleDataSource(module.items),
  };
}

/**
 * Returns a function that converts modules. `modules` must be all modules of the configuration, because an item can
 * link to any of them.
 */
export function moduleConverter(modules: readonly CCQCcModule[]) {
  const modulesById = new Map(modules.map((module) => [module.id, module]));
  const shown = new Map<CCQCcModule, AppModuleConfig | null>();
  /**
   * The results of the current call of `convertShownModule`: the shown module, and the modules that its links open. The
   * value is null while a module is still being converted.
   */
  let reached = new Map<CCQCcModule, AppModuleConfig | null>();

  /**
   * Converts a module that a page shows, and the modules that its links open. If a link leads back to a module that is
   * still being converted, it gets null instead of that module. Otherwise, two modules that link to each other would
   * cause an endless loop. Linked modules are converted again in each call, because those of an earlier call may
   * contain such a null.
   */
  function convertShownModule(module: CCQCcModule): AppModuleConfig | null {
    const known = shown.get(module);
    if (known !== undefined) return known;
    reached = new Map();
    const result = convertModule(module);
    shown.set(module, result);
    return result;
  }

  function convertModule(module: CCQCcModule): AppModuleConfig | null {
    const known = reached.get(module);
    if (known !== undefined) return known;
    reached.set(module, null);
    const { template } = module;
    // Leaves out repeated items. Items link to the next one by its id, so a repeated one would lead back, and the row
    // would load without end.
    const items = [...new Set(module.items)];
    const result: AppModuleConfig = {
      id: module.id,
      title: module.title ?? '',
      module: module.type.name,
      type: template.name,
      collection: getCollection(module),
      items: items.filter(isEditorial).map((item) => ({
        ...convertEditorialItem(item),
        type: getEditorialType(template),
      })),
      datasource: getModuleDataSource(items),
      multiDataSource: items.length > 0 ? getModuleMultiDataSource(items) : undefined,
      style: getModuleStyle(template.name),
      config: { autoScroll: module.autoScroll ?? undefined, topTen: module.topTen },
      hideContentMarker: module.hideContentMarker,
    };
    reached.set(module, result);
    return result;
  }

  const convertEditorialItem = (item: CCQCcItem): EditorialItem => ({
    id: item.id,
    title: item.title ?? undefined,
    subtitle: item.subtitle ?? undefined,
    style: {
      background_image: getEditorialItemBackground(item.backgroundImage),
      background_color: item.backgroundColor ?? undefined,
      logo: item.logo ?? undefined,
    },
    action: item.action && convertAction(item.action),
    description: item.description ?? undefined,
  });

  function convertAction(action: CCQCcItemAction): EditorialAction {
    const { appLink } = action;
    const module = modulesById.get(action.moduleId ?? '');
    return {
      type: action.actionType?.name,
      actionName: action.actionName ?? undefined,
      package: (isAndroid() ? appLink?.androidPackageName : appLink?.iOSDeepLink) ?? undefined,
      url: action.url ?? undefined,
      page_id: action.pageId ?? undefined,
      module: module ? convertModule(module) : null,
    };
  }

  function getModuleMultiDataSource(items: readonly CCQCcItem[]) {
    // Each source of a row names the one that follows. Items that a row can't show, such as filters, must be left out
    // before: if a source named one of them, the row would end there.
    const shownItems = items.filter((item) => isEditorial(item) || item.type === CCQCcItemType.DYNAMIC);
    return shownItems.map((item, index): ModuleSource => {
      const source = { id: item.id, nextDataSourceId: shownItems[index + 1]?.id };
      if (!isEditorial(item)) return { ...source, dynamicDataSource: getItemDataSource(item) };
      const tile = convertEditorialItem(item);
      const style = { ...tile.style, background_image: tile.style.background_image ?? '' };
      return { ...source, editorialItem: { ...tile, title: tile.title ?? '', style } };
    });
  }

  return convertShownModule;
}
