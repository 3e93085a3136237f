import type { CCLib } from 'cclib/ccLib';
import { ENV_CONFIG } from 'src/environments/envConfig';
import { loadedInTime } from 'src/platform/loadedInTime';
import { getSegmentationConfig, type Segments } from 'src/services/data-manager/segments';
import { defaultCountry } from 'src/services/locale/localeConstants';
import { selectActiveProfile } from '../profiles/selectors';
import type { StoreState } from '../state';
import {
  selectAccessToken,
  selectUserCountryCode,
  selectUserEntitlementTag,
  selectUserHasPreviewModeActive,
  selectUserSelectedEnv,
} from '../user/selectors';
import { CUSTOM_CSO_01_ERROR } from './actions';

const SEGMENTATION_URL = '/user/segmentation';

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
      subscriptionStatus: segments?.SUBSCRIBED,
      parentalLevel: profile?.parentalLevel,
      kids: profile?.kids,
      segments: segments?.CONTENTDOMAIN,
    },
    selectUserHasPreviewModeActive(state),
  );
}

/** While a user signs out, the guest's configuration is loaded with the user's token still in the store. */
export async function loadSegments(state: StoreState, isGuest: boolean): Promise<Segments | undefined> {
  const accessToken = selectAccessToken(state);
  if (isGuest || !accessToken) return undefined;
  const { BASE_URL } = ENV_CONFIG(selectUserSelectedEnv(state));
  const entitlementTag = selectUserEntitlementTag(state);
  const segments = await getSegmentationConfig({ url: BASE_URL + SEGMENTATION_URL, accessToken, entitlementTag });
  if (!segments) throw CUSTOM_CSO_01_ERROR;
  return segments;
}
