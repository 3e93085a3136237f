import { type ConstantOf, enumeration } from 'cclib/model/enumeration';
import { CcAdType } from 'cclib/model/enumerations';
import { configDisplayCondition } from './displayConditions';
import { dynamicSource } from './dynamicSources';
import { item } from './items';
import { mainMenu } from './menus';
import { module, pageConfig, pageStyle } from './pages';
import { anyForm, type Decoded, flag, idMapOf, listOf, oneOf, orNull, otherwise, record, text } from './recordDecoder';
import { featureFlagsSection, settingsSection } from './sections';

/** Whether the service has applied an A/B test to this response. */
export const AbTestingStatus = enumeration('quellar.model.internal.AbTestingStatus', [
  'ACTIVE',
  'INACTIVE',
  'ID_NOT_RECOGNIZED',
]);
export type AbTestingStatus = ConstantOf<typeof AbTestingStatus>;

const language = record('quellar.model.internal.Language', {
  code: otherwise(text, ''),
  default: orNull(flag),
  flag: orNull(text),
  /** Contains placeholders at first, which `transformConfig` replaces. No other field is changed after decoding. */
  url: orNull(text),
  language: orNull(text),
});
export type Language = Decoded<typeof language>;

const adSettings = record('quellar.model.internal.AdSettings', {
  type: orNull(oneOf(CcAdType)),
  adUnit: orNull(text),
  adFormat: orNull(listOf(text)),
  contentFormat: orNull(listOf(text)),
  displayConditions: orNull(text),
});
export type AdSettings = Decoded<typeof adSettings>;

/** The root of the configuration document. Records refer to each other by the ids of these maps. */
export const config = record('quellar.model.internal.Config', {
  groupId: orNull(text),
  groupName: orNull(text),
  audienceName: orNull(text),
  projectName: orNull(text),
  /** Only an error response of the service has `code` and `message`. */
  code: orNull(text),
  message: orNull(text),
  pages: otherwise(idMapOf(pageConfig), new Map()),
  modules: otherwise(idMapOf(module), new Map()),
  items: otherwise(idMapOf(item), new Map()),
  menus: otherwise(idMapOf(mainMenu), new Map()),
  dynamicSources: otherwise(idMapOf(dynamicSource), new Map()),
  settings: anyForm(settingsSection, []),
  displayConditions: otherwise(idMapOf(configDisplayCondition), new Map()),
  pageStyles: otherwise(idMapOf(pageStyle), new Map()),
  languages: otherwise(idMapOf(language), new Map()),
  adSettings: otherwise(idMapOf(adSettings), new Map()),
  /** The encrypted developer passcode. */
  secretPasscode: orNull(text),
  abTestingStatus: orNull(oneOf(AbTestingStatus)),
  featureFlags: anyForm(featureFlagsSection, []),
});
export type Config = Decoded<typeof config>;
