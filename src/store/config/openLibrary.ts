import type { CCLib } from 'cclib/ccLib';
import { ENV_CONFIG } from 'src/environments/envConfig';
import { importWithTimeout } from 'src/platform/importWithTimeout';
import { defaultCountry } from 'src/services/locale/localeConstants';
import { selectActiveProfile } from '../profiles/selectors';
import type { StoreState } from '../state';
import { selectUserCountryCode, selectUserHasPreviewModeActive, selectUserSelectedEnv } from '../user/selectors';
import { loadSegments } from './loadSegments';

/** Loads the code of the configuration library with the first request, to keep it out of the start-up script. */
export const loadLibraryCode = () => importWithTimeout(import('./initializeCcLib'));

/** Creates the configuration library for the current viewer. */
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
