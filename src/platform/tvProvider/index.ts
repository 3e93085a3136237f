import { nativeModule } from '../nativeModule';
import type { TvProvider } from './types';
import { unavailableTvProvider } from './unavailableTvProvider';

export type { TvProvider, TvProviderFailure } from './types';

export const AppleTVProviderSSO = nativeModule<TvProvider>('AppleTVProviderSSO') ?? unavailableTvProvider;
