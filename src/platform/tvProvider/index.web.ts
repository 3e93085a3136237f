export type { TvProvider, TvProviderFailure } from './types';
export { unavailableTvProvider as AppleTVProviderSSO } from './unavailableTvProvider';
