/**
 * The public interface of the configuration library. The detection of televisions is not exported here, because it
 * would then become part of the start-up script of every phone.
 */
export { BaseCCLib } from './baseCCLib';
export { CCLib } from './ccLib';
export { CCLibBuilder } from './ccLibBuilder';
export { CC_LIB_TAG, CCLogger, LoggingLevel } from './ccLogger';
export {
  ConfigConfiguration,
  ConfigHeader,
  ConfigParam,
  ConfigType,
  ConfigVariant,
  FallbackConfiguration,
  RemoteConfiguration,
  TokenHashStrategy,
} from './configConfiguration';
export { BaseIPPinger } from './connection/pinger';
export { FailureReason } from './failureReason';
export { DisplayCondition, type DisplayContext } from './filters/displayCondition';
export { DisplayConditionResolver } from './filters/displayConditionResolver';
export { CustomWebCacheProvider, CustomWebFileReader, FileReader, LocalStorage } from './loader/local/hostAdapters';
export { AbstractWebApiResolver, ApiResolver } from './loader/remote/apiResolver';
export { AxiosApiResolver } from './loader/remote/axiosApiResolver';
export { FetchRemoteResolver } from './loader/remote/fetchRemoteResolver';
export { RequestConfig, RequestMethod, WebRemoteResponse } from './loader/remote/requestConfig';
export { CCResult, ConfigResponse, FailureSource, LoadError, LoadSource } from './loadResult';
export { CcAdSettings, CcConfig, CcFeatureFlags, CcLanguage, CcSettings } from './model/ccConfig';
export { CcImage } from './model/ccImage';
export {
  CcAdType,
  CcContentWorldType,
  CcItemActionType,
  CcItemType,
  CcMenuItemType,
  CcMenuType,
  CcModuleTemplate,
  CcModuleType,
  CcPageIntent,
  CcViewAllCardPlacement,
} from './model/enumerations';
export { AppLink, CcDynamicSource, CcItem, CcItemAction, CcSourceParameters } from './model/items';
export { CcMainMenu, CcMenuItem } from './model/menus';
export { CcContentMarkers, CcModule, CcPageConfig, CcPageStyle } from './model/pages';
