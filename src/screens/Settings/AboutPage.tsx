import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useHeaderConfig } from 'src/components/header/useHeaderConfig';
import { SettingsRowItem } from 'src/components/settings/SettingsRowItem';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import { replaceCurrentScreen } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { setDevModeActiveError } from 'src/store/config/actions';
import { selectApiConfig, selectIfDevModePossible } from 'src/store/config/selectors';
import { selectIfUserIsGuest, selectUserData, selectUserHasDevModeAvtive } from 'src/store/user/selectors';
import { SHARED_TEXT_KEYS as TEXTS } from 'src/translations/keys/sharedTextKeys';
import type { ScreenProps } from '../screenProps';
import { configIdText } from './about/configIdText';
import { getIpAddress } from './about/getIpAddress';
import { ModalPasswordDevPage } from './about/ModalPasswordDevPage';
import { type AboutRow, useAboutDataSource } from './about/useAboutDataSource';
import { SettingsScrollPage } from './SettingsScrollPage';

/** How often a developer must press the version to get to the developer options. Nobody does that by accident. */
const PRESSES_FOR_DEVELOPERS = 7;

export function AboutPage({ navigation, route }: ScreenProps<SCREEN.ABOUT>) {
  useHeaderConfig({
    needsClose: false,
    needsCast: false,
    titleTestID: APPIUM_KEYS.SETTINGS.ABOUT_APP.TITLE,
    onCustomPress: route.params?.backToLogin ? backToLogin : undefined,
  });
  const pageStyle = usePageStyleOfOwnScreen();
  const rows = useAboutDataSource(configIdText(useSelector(selectApiConfig)?.config_id), useUserLabel());
  const [ipAddress, setIpAddress] = useState<string>();
  const leave = () => void leaveScreen(navigation);
  const { countPress, dialog } = useDevModeUnlock(leave);

  const press = async ({ id }: AboutRow) => {
    if (id === TEXTS.SETTINGS_SYSTEM_INFORMATION_APP_VERSION) countPress();
    else if (!ipAddress) setIpAddress(await getIpAddress());
  };
  const textOf = ({ id, value }: AboutRow) =>
    id === TEXTS.SETTINGS_SYSTEM_INFORMATION_IP_ADDRESS ? (ipAddress ?? value) : value;

  return (
    <SettingsScrollPage
      dialogs={dialog && <ModalPasswordDevPage {...dialog} pageStyle={pageStyle} onActivatedDevMode={leave} />}
    >
      {rows.map((row) => (
        <SettingsRowItem
          key={row.id}
          item={row}
          rightTxt={textOf(row)}
          rightTxtTestID={row.testID}
          bodyColor={pageStyle.bodyColor}
          disabled={!row.isPressable}
          onPress={press}
        />
      ))}
    </SettingsScrollPage>
  );
}

const backToLogin = () => replaceCurrentScreen(SCREEN.WELCOME_SCREEN);

function useUserLabel(): string {
  const userName = useSelector(selectUserData)?.userName;
  const isGuest = useSelector(selectIfUserIsGuest);
  return isGuest ? TEXTS.SCREEN_SETTINGS_LABEL_GUEST_USER : userName || TEXTS.SETTINGS_SYSTEM_INFORMATION_INFO_NA;
}

/**
 * Counts the presses on the version. After enough presses, a dialog asks for the passcode. If the developer options are
 * already active, the page closes instead: the settings menu, to which the user returns, contains them.
 */
function useDevModeUnlock(leave: () => void) {
  const dispatch = useDispatch();
  const isPossible = useSelector(selectIfDevModePossible);
  const hasOptions = useSelector(selectUserHasDevModeAvtive);
  const [presses, setPresses] = useState(0);
  const [asksForPasscode, setAsksForPasscode] = useState(false);

  const countPress = () => {
    if (presses + 1 < PRESSES_FOR_DEVELOPERS) {
      setPresses(presses + 1);
      return;
    }
    setPresses(0);
    if (hasOptions) leave();
    else if (isPossible) setAsksForPasscode(true);
  };
  const closeButtonOnPress = () => {
    dispatch(setDevModeActiveError());
    setAsksForPasscode(false);
  };
  return { countPress, dialog: asksForPasscode ? { closeButtonOnPress } : undefined };
}
