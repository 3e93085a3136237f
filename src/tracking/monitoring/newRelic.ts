export { getNewRelicError } from './getNewRelicError';
export { initNewRelic } from './initNewRelic';
export { recordError } from './recordError';
export { recordKPI } from './recordKPI';
