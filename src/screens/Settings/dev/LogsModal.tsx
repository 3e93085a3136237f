import { FlatList, StyleSheet, View } from 'react-native';
import { ActionButton } from 'src/components/buttons/ActionButton';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { DialogWindow } from 'src/components/dialogs/DialogWindow';
import { SafeAreaView } from 'src/components/header/SafeAreaView';
import { CloseIcon } from 'src/components/images/icons';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { COLOR, lightGrey, whiteTransparent } from 'src/config/colors';
import { copyText } from 'src/platform/clipboard';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { showToast } from 'src/platform/toast';
import type { TimedEvent } from 'src/tracking/timing/timings';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

interface LogsModalProps {
  /** Undefined if there is no log. */
  data?: readonly TimedEvent[];
  isVisible: boolean;
  cancelButtonOnPress: () => void;
}

const asText = (value: unknown) => JSON.stringify(value, null, 1);

export function LogsModal({ data, isVisible, cancelButtonOnPress }: LogsModalProps) {
  const copy = async () => {
    try {
      await copyText(asText(data ?? []));
      showToast('Logs copied to clipboard');
    } catch {
      showToast('The logs could not be copied');
    }
  };
  return (
    <DialogWindow visible={isVisible} transparent={false} onRequestClose={cancelButtonOnPress}>
      <SafeAreaView edges={['top', 'bottom']} style={styles.page}>
        <View style={[commonStyles.flexRowSpace, styles.header]}>
          <ActionButton title="Copy Logs" isLocalized={false} onPress={copy} buttonStyle={styles.copy} />
          <SvgIconButton
            Svg={CloseIcon}
            fill={whiteTransparent(1)}
            label={UI_TEXT_KEYS.CLOSE_BUTTON}
            onPress={cancelButtonOnPress}
          />
        </View>
        {data ? (
          <FlatList
            data={data}
            keyExtractor={(_entry, index) => String(index)}
            renderItem={({ item }) => <LogEntry entry={item} />}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={styles.entries}
          />
        ) : (
          <View style={[commonStyles.flex, commonStyles.centerItems]}>
            <StyledText style={styles.noLogs}>There are no logs to be shown at the moment</StyledText>
          </View>
        )}
      </SafeAreaView>
    </DialogWindow>
  );
}

function LogEntry({ entry }: { entry: TimedEvent }) {
  const { eventName, startTime, duration, extraData = {} } = entry;
  return (
    <View style={styles.entry}>
      <View style={commonStyles.flexRowSpace}>
        <StyledText style={[styles.text, styles.name]}>{eventName}</StyledText>
        <StyledText style={styles.text}>{startTime ? new Date(startTime).toLocaleString() : 0}</StyledText>
      </View>
      <StyledText style={styles.text}>{`Duration: ${duration} seconds`}</StyledText>
      {Object.keys(extraData).length > 0 && <StyledText style={styles.text}>{asText(extraData)}</StyledText>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR.background },
  header: { padding: 16 },
  copy: { width: 100, marginTop: 0, alignSelf: 'auto' },
  entries: { alignItems: 'center', gap: 8, paddingBottom: 16 },
  entry: { width: widthPercentageToDP(324), padding: 4, borderRadius: 4, backgroundColor: whiteTransparent(1) },
  text: { fontFamily: Fonts.main.regular, fontSize: 14, color: COLOR.BLACK },
  name: { flexShrink: 1, fontFamily: Fonts.main.bold },
  noLogs: {
    paddingHorizontal: 16,
    fontFamily: Fonts.main.extrabold,
    fontSize: 24,
    lineHeight: 32,
    color: lightGrey(0.7),
    textAlign: 'center',
  },
});
