import { useSelector } from 'react-redux';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import {
  selectIfSignedIn,
  selectIfUserIsGuest,
  selectLanguage,
  selectUserCountryCode,
  selectUserHasDevModeAvtive,
  selectUserHasPreviewModeActive,
  selectUserSelectedEnv,
  selectVideoQuality,
} from 'src/store/user/selectors';
import type { MenuViewer } from './menuRow';

export const useMenuViewer = (): MenuViewer => ({
  isGuest: useSelector(selectIfUserIsGuest),
  isSignedIn: useSelector(selectIfSignedIn),
  hasDeveloperOptions: useSelector(selectUserHasDevModeAvtive),
  hasPreview: useSelector(selectUserHasPreviewModeActive),
  environment: useSelector(selectUserSelectedEnv),
  language: useSelector(selectLanguage),
  videoQualityId: useSelector(selectVideoQuality).id,
  profile: useSelector(selectActiveProfile),
  countryCode: useSelector(selectUserCountryCode),
});
