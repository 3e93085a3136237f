import { launchTimes } from './launchTimes';

export const { getLaunchTime } = launchTimes(() => performance.timeOrigin);
