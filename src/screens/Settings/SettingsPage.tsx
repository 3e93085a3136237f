import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { drawIcon } from 'src/components/images/drawIcon';
import { iconArt } from 'src/components/images/iconArt';
import { SettingsIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import {
  DEV_OPTIONS_TITLE,
  SCREEN_SETTINGS_CUSTOMER_SERVICE,
  SETTINGS_CONSENTS,
  SETTINGS_SYSTEM_INFORMATION,
  SETTINGS_VIDEO_QUALITY,
} from 'src/config/settingsTextKeys';
import { type Env, EnvTitle } from 'src/environments/env';
import { LANGUAGES } from 'src/services/locale/localeConstants';
import { redirectTo } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { selectCustomerService } from 'src/store/config/selectors';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import { logout } from 'src/store/user/actions';
import {
  selectIfLogoutRequestPending,
  selectIfUserIsGuest,
  selectLanguage,
  selectUserCountryCode,
  selectUserData,
  selectUserHasDevModeAvtive,
  selectUserHasPreviewModeActive,
  selectUserSelectedEnv,
  selectVideoQuality,
} from 'src/store/user/selectors';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';
import type { ScreenProps } from '../screenProps';
import { SettingsList, type SettingsRow } from './SettingsList';
import { ageLimitTexts, type MenuEntry, settingsMenu } from './settingsMenu';
import { useSettingsHeader } from './useSettingsHeader';

const testIds = APPIUM_KEYS.SETTINGS;

const GlobeIcon = drawIcon(iconArt.globe);
const InfoIcon = drawIcon(iconArt.info);
const AgeIcon = drawIcon(iconArt.kids);
const QualityIcon = drawIcon(iconArt.tv);
const ConsentsIcon = drawIcon(iconArt.list);
const SupportIcon = drawIcon(iconArt.support);
const LogInIcon = drawIcon(iconArt.logIn);
const LogOutIcon = drawIcon(iconArt.logOut);

export function SettingsPage({ navigation }: ScreenProps<SCREEN.SETTINGS>) {
  useSettingsHeader(testIds.TITLE);
  const dispatch = useDispatch();
  const [asksToLogOut, setAsksToLogOut] = useState(false);
  const isLoggingOut = useSelector(selectIfLogoutRequestPending);
  const isGuest = useSelector(selectIfUserIsGuest);
  const userData = useSelector(selectUserData);
  const profile = useSelector(selectActiveProfile);
  const hasSupport = !!useSelector(selectCustomerService);
  const hasDeveloperOptions = useSelector(selectUserHasDevModeAvtive);
  const rows = useRows(navigation.navigate, {
    logIn: () => {
      dispatch(logout());
      redirectTo(SCREEN.SSO_LOGIN);
    },
    logOut: () => setAsksToLogOut(true),
  });

  const menu = settingsMenu({
    isSignedIn: !!userData && !isGuest,
    isKid: !!profile?.kids,
    hasDeveloperOptions,
    hasSupport,
  });
  return (
    <SettingsList
      sections={menu.map(({ id, title, entries }) => ({ id, title, rows: entries.map((entry) => rows[entry]) }))}
    >
      {asksToLogOut && (
        <DialogView
          title={SHARED_TEXT_KEYS.SCREEN_ALERT_LOGOUT_HEADER}
          titleTestId={testIds.LOGOUT_PAGE_TITLE}
          description={SHARED_TEXT_KEYS.SCREEN_ALERT_LOGOUT_SUBHEADER}
          actionButtonTitle={SHARED_TEXT_KEYS.SCREEN_ALERT_LOGOUT_BUTTON}
          actionButtonTestId={testIds.LOGOUT_BUTTON}
          actionButtonOnPress={() => {
            if (!isLoggingOut) dispatch(logout(navigation));
          }}
          cancelButtonTitle={SHARED_TEXT_KEYS.CANCEL_BUTTON}
          cancelButtonTestId={testIds.LOGOUT_CANCEL_BUTTON}
          cancelButtonBordered
          cancelButtonOnPress={() => {
            if (!isLoggingOut) setAsksToLogOut(false);
          }}
        />
      )}
    </SettingsList>
  );
}

interface SessionActions {
  logIn: () => void;
  logOut: () => void;
}

function useRows(
  open: (screen: SCREEN, params: object) => void,
  { logIn, logOut }: SessionActions,
): Record<MenuEntry, SettingsRow> {
  const language = useSelector(selectLanguage);
  const videoQuality = useSelector(selectVideoQuality);
  const profile = useSelector(selectActiveProfile);
  const countryCode = useSelector(selectUserCountryCode);
  const hasPreview = useSelector(selectUserHasPreviewModeActive);
  const environment = useSelector(selectUserSelectedEnv);
  const page = (screen: SCREEN, row: Omit<SettingsRow, 'id'>): SettingsRow => ({
    id: screen,
    onPress: () => open(screen, { name: row.title }),
    opensPage: true,
    ...row,
  });
  const isKid = !!profile?.kids;

  return {
    language: page(SCREEN.LANGUAGE, {
      title: 'SETTINGS_APP_LANGUAGE',
      subtitle: LANGUAGES.find(({ id }) => id === language)?.title,
      LeftIcon: GlobeIcon,
      testID: testIds.LANGUAGE.MENU_ITEM,
    }),
    ageRating: page(SCREEN.AGE_RATING, {
      ...ageLimitTexts(profile, countryCode),
      LeftIcon: AgeIcon,
      testID: testIds.AGE_RATING.MENU_ITEM,
      ...(isKid && { onPress: undefined, opensPage: false }),
    }),
    videoQuality: page(SCREEN.VIDEO_QUALITY_SETTINGS, {
      title: SETTINGS_VIDEO_QUALITY,
      subtitle: videoQuality.title,
      LeftIcon: QualityIcon,
      testID: testIds.VIDEO_QUALITY.MENU_ITEM,
    }),
    about: page(SCREEN.ABOUT, {
      title: SETTINGS_SYSTEM_INFORMATION,
      LeftIcon: InfoIcon,
      testID: testIds.ABOUT_APP.MENU_ITEM,
    }),
    developer: page(SCREEN.DEV_PAGE, {
      title: `  ${DEV_OPTIONS_TITLE}`,
      subtitle: `  Preview: ${hasPreview ? 'ON' : 'OFF'} \n  Environment ${EnvTitle[environment as Env] ?? environment}`,
      LeftIcon: SettingsIcon,
    }),
    consents: page(SCREEN.CONSENTS_SETTINGS_LIST, {
      title: SETTINGS_CONSENTS,
      LeftIcon: ConsentsIcon,
      testID: testIds.CONSENT_MENU_ITEM,
    }),
    support: page(SCREEN.SUPPORT, {
      title: SCREEN_SETTINGS_CUSTOMER_SERVICE,
      LeftIcon: SupportIcon,
      testID: testIds.CUSTOMER_SERVICE_MENU_ITEM,
    }),
    login: {
      id: 'login',
      title: SHARED_TEXT_KEYS.SETTINGS_LOGIN,
      LeftIcon: LogInIcon,
      testID: testIds.LOGIN_BUTTON,
      onPress: logIn,
    },
    logout: {
      id: 'logout',
      title: 'SCREEN_SETTINGS_LOGOUT',
      LeftIcon: LogOutIcon,
      testID: testIds.LOGOUT_BUTTON,
      onPress: logOut,
    },
  };
}
