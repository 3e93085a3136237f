import { unavailableAppOpener } from './unavailableAppOpener';

export const { getDRMLevel, openApplication } = unavailableAppOpener;
