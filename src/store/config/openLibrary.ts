import type { CCLib } from 'cclib/ccLib';
import { ENV_CONFIG } from 'src/environments/envConfig';
import { loadedInTime } from 'src/platform/loadedInTime';
import { defaultCountry } from 'src/services/locale/localeConstants';
import { selectActiveProfile } from '../profiles/selectors';
import type { StoreState } from '../state';
import { selectUserCountryCode, selectUserHasPreviewModeActive, selectUserSelectedEnv } from '../user/selectors';
import { loadSegments } from './loadSegments';

/** Loaded with the first request: the library is not needed to start. */
export const loadLibraryCode = () => loadedInTime(import('./initializeCcLib'));

/** The configuration library, set up for the present viewer. */
export async function openLibrary(state: StoreState, isGuest: boolean): Promise<CCLib> {
  const [segments, { initializeCcLib }] = await Promise.all([loadSegments(state, isGuest), loadLibraryCode()]);
  const profile = isGuest ? undefined : selectActiveProfile(state);
  return initializeCcLib(
    ENV_CONFIG(selectUserSelectedEnv(state)),
    {
      isGuest,
      countryCode: (!isGuest && selectUserCountryCode(state)) || defaultCountry,
      subscriptionStatus: segments.SUBSCRIBED,
      parentalLevel: profile?.parentalLevel,
      kids: profile?.kids,
      segments: segments.CONTENTDOMAIN,
    },
    selectUserHasPreviewModeActive(state),
  );
}
