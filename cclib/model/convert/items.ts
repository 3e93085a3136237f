/*
 * Converts items and their dynamic sources into the model's records. The sources have to be
 * converted first, because `toCcItem` looks them up in a finished map and puts the record in place
 * of the id. Items with the same source therefore share one record.
 */
import type { DynamicSource } from 'cclib/serialization/dynamicSources';
import type { Item, ItemAction } from 'cclib/serialization/items';
import { CcImage } from '../ccImage';
import { AppLink, CcDynamicSource, CcItem, CcItemAction, CcSourceParameters } from '../items';
import { lookUp } from './lookUp';

export function toCcItem(item: Item, id: string, dynamicSources: ReadonlyMap<string, CcDynamicSource>): CcItem {
  // The converted fields follow the spread, because they must replace the raw fields of the same
  // name.
  return new CcItem({
    id,
    ...item,
    dynamicSource: lookUp(dynamicSources, item.dynamicSource),
    backgroundImage: item.backgroundImage && new CcImage(item.backgroundImage),
    heroBackgroundImage: item.heroBackgroundImage && new CcImage(item.heroBackgroundImage),
    action: item.action && toCcItemAction(item.action),
  });
}

const toCcItemAction = (action: ItemAction): CcItemAction =>
  new CcItemAction({ packageName: action.package, appLink: mapAppLink(action), ...action });

/**
 * Taken from an empty record, so that a field added to `AppLink` is also checked by `mapAppLink`.
 */
const STORES = Object.keys(new AppLink({})) as (keyof AppLink)[];

/** Returns null unless at least one app store or platform has a value. */
export const mapAppLink = (fields: Readonly<Record<keyof AppLink, string | null>>): AppLink | null =>
  STORES.some((store) => fields[store]) ? new AppLink(fields) : null;

export function toCcDynamicSource(source: DynamicSource): CcDynamicSource {
  // A missing list stays missing and an empty one stays empty.
  const toParameters = (parameters: DynamicSource['pathParameters']) =>
    parameters?.map((parameter) => new CcSourceParameters(parameter));
  return new CcDynamicSource({
    ...source,
    pathParameters: toParameters(source.pathParameters),
    bodyParameters: toParameters(source.bodyParameters),
    queryParameters: toParameters(source.queryParameters),
  });
}
