import type { Module, PageConfig, PageStyle } from 'cclib/serialization/pages';
import { CcImage } from '../ccImage';
import { CcModuleTemplate, CcModuleType } from '../enumerations';
import type { CcItem } from '../items';
import { CcContentMarkers, CcModule, CcPageConfig, CcPageStyle } from '../pages';
import { lookUp } from './lookUp';

export interface PageStyles {
  readonly byId: ReadonlyMap<string, CcPageStyle>;
  /** The style of pages that name no style, or one that doesn't exist. */
  readonly standard: CcPageStyle;
}

export const toCcPageStyle = (style: PageStyle): CcPageStyle =>
  new CcPageStyle({
    contentMarkers: style.contentMarker && new CcContentMarkers(style.contentMarker),
    ...style,
    backgroundImage: style.backgroundImage && new CcImage(style.backgroundImage),
    logo: style.logo && new CcImage(style.logo),
  });

export function toCcPageConfig(
  page: PageConfig,
  id: string,
  modules: ReadonlyMap<string, CcModule>,
  pageStyles: PageStyles,
): CcPageConfig {
  return new CcPageConfig({
    id,
    ...page,
    modules: findAll(modules, page.modules).filter(({ invisible }) => !invisible),
    pageStyle: lookUp(pageStyles.byId, page.pageStyle) ?? pageStyles.standard,
    backgroundImage: page.backgroundImage && new CcImage(page.backgroundImage),
  });
}

export function toCcModule(
  module: Module,
  id: string,
  items: ReadonlyMap<string, CcItem>,
  autoCollectionPage: CcPageConfig | null,
): CcModule {
  const converted = new CcModule({ id, ...module, items: findAll(items, module.items) });
  return module.autoCollection && autoCollectionPage ? addCollectionPage(converted, autoCollectionPage) : converted;
}

/**
 * Adds a page that shows the module's whole collection. It has the modules of `autoCollectionPage`, followed by a copy
 * of this module with the type COLLECTION.
 */
function addCollectionPage(module: CcModule, autoCollectionPage: CcPageConfig): CcModule {
  const collection = module.copy({ id: 'autoCollection', type: CcModuleType.COLLECTION });
  const collectionPage = autoCollectionPage.copy({ modules: [...autoCollectionPage.modules, collection] });
  return module.copy({ collectionPage });
}

/**
 * Moves a page's first gallery to the front and removes all other galleries. There is one exception: a page that
 * already starts with a gallery, and has at most one module of another kind, keeps all its galleries.
 */
export function filterMultipleGallery(page: CcPageConfig): CcPageConfig {
  const isGallery = ({ template }: CcModule) => template === CcModuleTemplate.GALLERY;
  const gallery = page.modules.find(isGallery);
  if (!gallery) return page;
  const others = page.modules.filter((module) => !isGallery(module));
  const isInOrder = page.modules[0] === gallery && others.length <= 1;
  return isInOrder ? page : page.copy({ modules: [gallery, ...others] });
}

/** Returns the entries in the order of the ids. An id that is listed twice gives two entries. */
const findAll = <Value>(entries: ReadonlyMap<string, Value>, ids: readonly string[]): Value[] =>
  ids.map((id) => entries.get(id)).filter((entry) => entry !== undefined);
