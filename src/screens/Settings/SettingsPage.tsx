import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { withErrorBoundary } from 'src/components/errorBoundary/withErrorBoundary';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import type { SCREEN } from 'src/services/navigation/screens';
import { selectIfConfigRequestPending } from 'src/store/config/selectors';
import { getUserConsents } from 'src/store/user/actions';
import { selectIfLogoutRequestPending, selectIfUserIsGuest, selectUserGetConsents } from 'src/store/user/selectors';
import type { ScreenProps } from '../screenProps';
import { MenuRowItem } from './menu/MenuRowItem';
import type { MenuDialog, MenuRow } from './menu/menuRow';
import { useMenuPress } from './menu/useMenuPress';
import { useMenuViewer } from './menu/useMenuViewer';
import { useSettingsDataSource } from './menu/useSettingsDataSource';
import { SettingsScrollPage } from './SettingsScrollPage';
import { useSettingsHeader } from './useSettingsHeader';

export const SettingsPage = withErrorBoundary(function SettingsPage({ navigation }: ScreenProps<SCREEN.SETTINGS>) {
  useSettingsHeader(APPIUM_KEYS.SETTINGS.TITLE);
  const [Dialog, setDialog] = useState<MenuDialog>();
  const isConfigPending = useSelector(selectIfConfigRequestPending);
  const isWaitingForConsents = useConsents();
  // Each renewal of the session also loads the configuration. An open menu doesn't wait for it again, because it would
  // scroll to its top, and its dialog would close.
  const [isOpen, setIsOpen] = useState(!isConfigPending);
  if (!isOpen && !isConfigPending) setIsOpen(true);

  if (!isOpen || isWaitingForConsents) return <SettingsWait />;
  return (
    <SettingsScrollPage dialogs={Dialog && <Dialog navigation={navigation} onClose={() => setDialog(undefined)} />}>
      <Menu navigation={navigation} openDialog={(dialog) => setDialog(() => dialog)} />
    </SettingsScrollPage>
  );
});

/**
 * Loads the consents again. Returns true as long as no consents are known, so that the page waits for them. Guests have
 * no consents.
 */
function useConsents(): boolean {
  const dispatch = useDispatch();
  const isGuest = useSelector(selectIfUserIsGuest);
  const isLoggingOut = useSelector(selectIfLogoutRequestPending);
  const load = useStableCallback(() => {
    if (!isGuest && !isLoggingOut) dispatch(getUserConsents({ silently: true }));
  });
  useEffect(() => load(), []);
  return !useSelector(selectUserGetConsents) && !isGuest;
}

function SettingsWait() {
  const { backgroundColor } = usePageStyleOfOwnScreen();
  return <LoadingCircle style={[commonStyles.flex, { backgroundColor }]} />;
}

interface MenuProps extends Pick<ScreenProps<SCREEN.SETTINGS>, 'navigation'> {
  openDialog: (dialog: MenuDialog) => void;
}

function Menu({ navigation, openDialog }: MenuProps) {
  const { bodyColor } = usePageStyleOfOwnScreen();
  const entries = useSettingsDataSource();
  const viewer = useMenuViewer();
  const onPress = useMenuPress(navigation, openDialog);
  const renderRow = (row: MenuRow) => (
    <MenuRowItem key={row.id} row={row} viewer={viewer} bodyColor={bodyColor} onPress={onPress} />
  );

  return entries.map((entry) => {
    if ('action' in entry) return renderRow(entry);
    if (entry.items.length === 0) return null;
    return (
      <View key={entry.id} style={styles.section}>
        <LocalizedText role="heading" textKey={entry.title} style={[styles.sectionTitle, { color: bodyColor }]} />
        {entry.items.map(renderRow)}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  section: { marginBottom: 16 },
  sectionTitle: { fontFamily: Fonts.main.bold, fontSize: 16, marginLeft: 8, marginBottom: 8 },
});
