import { pageParameter } from '../browser/pageParameter';
import { createPlatformChecks } from './createPlatformChecks';

export type { OsName } from './types';

export const { osName, isIos, isAndroid, overrideOs } = createPlatformChecks(
  pageParameter('platform') === 'ios' ? 'ios' : 'android',
);
