import { Platform } from 'react-native';
import { createPlatformChecks } from './createPlatformChecks';

export type { OsName } from './types';

export const { osName, isIos, isAndroid, overrideOs } = createPlatformChecks(Platform.OS === 'ios' ? 'ios' : 'android');
