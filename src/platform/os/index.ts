import { Platform } from 'react-native';
import { platformTests } from './platformTests';

export type { OsName } from './types';

export const { osName, isIos, isAndroid, overrideOs } = platformTests(Platform.OS === 'ios' ? 'ios' : 'android');
