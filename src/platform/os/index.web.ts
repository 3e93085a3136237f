import { pageParameter } from '../browser/pageParameter';
import { platformTests } from './platformTests';

export type { OsName } from './types';

export const { osName, isIos, isAndroid, overrideOs } = platformTests(
  pageParameter('platform') === 'ios' ? 'ios' : 'android',
);
