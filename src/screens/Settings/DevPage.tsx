import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { CheckIcon } from 'src/components/images/icons';
import { SettingsRowItem } from 'src/components/settings/SettingsRowItem';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import type { SCREEN } from 'src/services/navigation/screens';
import { setCollectLogsActive } from 'src/store/user/actions';
import { useFileLogger } from 'src/tracking/log/useFileLogger';
import type { TimedEvent } from 'src/tracking/timing/timings';
import { SHARED_TEXT_KEYS as TEXTS } from 'src/translations/keys/sharedTextKeys';
import type { ScreenProps } from '../screenProps';
import { LogsModal } from './dev/LogsModal';
import { useDevChanges } from './dev/useDevChanges';
import { type DevRow, useDevDataSource } from './dev/useDevDataSource';
import { SettingsScrollPage } from './SettingsScrollPage';
import { useSettingsHeader } from './useSettingsHeader';

/** The developer options. Most changes must be confirmed in a dialog. */
export function DevPage({ navigation }: ScreenProps<SCREEN.DEV_PAGE>) {
  useSettingsHeader();
  const { bodyColor } = usePageStyleOfOwnScreen();
  const dispatch = useDispatch();
  const { getLogData } = useFileLogger();
  const sections = useDevDataSource();
  const applyChange = useDevChanges(navigation);
  const [pending, setPending] = useState<DevRow>();
  const [areLogsShown, setLogsShown] = useState(false);
  const [logs, setLogs] = useState<TimedEvent[]>();

  const press = async (row: DevRow) => {
    if (row.id === TEXTS.SCREEN_LOGS_SHOW_LOGS_TITLE) {
      setLogs(await getLogData().catch(() => undefined));
      setLogsShown(true);
    } else if (!row.selected) setPending(row);
  };
  const flip = (row: DevRow, isOn: boolean) => {
    if (row.id === TEXTS.SCREEN_COLLECT_LOGS_TRIGGER) dispatch(setCollectLogsActive(!row.switchEnabled));
    else setPending({ ...row, hint: isOn ? row.hintEnable : row.hintDisable });
  };
  const cancel = () => {
    setPending(undefined);
    setLogsShown(false);
  };

  return (
    <SettingsScrollPage
      frame={commonStyles.devSettingsContainer}
      dialogs={
        <>
          {pending && (
            <DialogView
              title="Are you sure?"
              description={pending.hint}
              actionButtonTitle="Confirm"
              actionButtonOnPress={() => {
                setPending(undefined);
                applyChange(pending);
              }}
              cancelButtonTitle={TEXTS.CANCEL_BUTTON}
              cancelButtonBordered
              cancelButtonOnPress={cancel}
            />
          )}
          <LogsModal data={logs} isVisible={areLogsShown} cancelButtonOnPress={cancel} />
        </>
      }
    >
      {sections.map(({ id, sectionTitle, items }) => (
        <View key={id} style={styles.section}>
          {sectionTitle && (
            <LocalizedText role="heading" textKey={sectionTitle} style={[styles.title, { color: bodyColor }]} />
          )}
          {items.map((row) => (
            <SettingsRowItem
              key={row.id}
              item={row}
              bodyColor={bodyColor}
              disabled={!row.tappable}
              onPress={press}
              isChosen={row.selected}
              SvgRightImage={row.selected ? CheckIcon : undefined}
              rightSwicthButton={row.switchButton}
              rightSwicthButtonEnabled={row.switchEnabled}
              swicthPressed={flip}
            />
          ))}
        </View>
      ))}
    </SettingsScrollPage>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: 16 },
  title: { marginBottom: 8, fontFamily: Fonts.main.bold, fontSize: 16 },
});
