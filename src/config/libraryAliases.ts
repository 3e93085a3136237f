/**
 * The public types of the configuration library, under the names that the client uses for them. Converted records
 * contain the names of an enumeration's constants instead of the constants, so screens compare with
 * `CCQCcPageIntent.HOME.name`. Don't export the part of the library that loads configurations: this file is part of the
 * start-up script.
 */
export { ConfigType as CCQConfigType } from 'cclib/configConfiguration';
export { DisplayCondition as CCQDisplayCondition } from 'cclib/filters/displayCondition';
export type { WebRemoteResponse as CCQWebRemoteResponse } from 'cclib/loader/remote/requestConfig';
export type { CcConfig as CCQCcConfig, CcLanguage as CCQCcLanguage } from 'cclib/model/ccConfig';
export type { CcImage as CCQCcImage } from 'cclib/model/ccImage';
export {
  CcItemActionType as CCQCcItemActionType,
  CcItemType as CCQCcItemType,
  CcMenuItemType as CCQCcMenuItemType,
  CcMenuType as CCQCcMenuType,
  CcModuleTemplate as CCQCcModuleTemplate,
  CcModuleType as CCQCcModuleType,
  CcPageIntent as CCQCcPageIntent,
} from 'cclib/model/enumerations';
export type {
  CcDynamicSource as CCQCcDynamicSource,
  CcItem as CCQCcItem,
  CcItemAction as CCQCcItemAction,
  CcSourceParameters as CCQCcSourceParameters,
} from 'cclib/model/items';
export type { CcMainMenu as CCQCcMainMenu, CcMenuItem as CCQCcMenuItem } from 'cclib/model/menus';
export type {
  CcModule as CCQCcModule,
  CcPageConfig as CCQCcPageConfig,
  CcPageStyle as CCQCcPageStyle,
} from 'cclib/model/pages';
