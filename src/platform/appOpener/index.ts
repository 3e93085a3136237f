import { nativeModule } from '../nativeModule';
import type { AppOpener } from './types';
import { unavailableAppOpener } from './unavailableAppOpener';

const opener = nativeModule<AppOpener>('AppOpener') ?? unavailableAppOpener;

export const getDRMLevel: AppOpener['getDRMLevel'] = () => opener.getDRMLevel();
export const openApplication: AppOpener['openApplication'] = (packageName) => opener.openApplication(packageName);
