import { startOfDay } from 'date-fns/startOfDay';
import { StyleSheet, View } from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { COLOR } from 'src/config/colors';
import { clockText } from 'src/services/time/formatDate';

const HALF_HOUR_MS = 1_800_000;

/**
 * Shows the full and the half hour in the time bar. At midnight the full hour is left out, because the date button
 * would cover half of its label.
 */
export function HourCell({ time }: { time: number }) {
  const isDayStart = time === startOfDay(time).getTime();
  return (
    <View style={styles.cell}>
      <StyledText style={styles.time}>{isDayStart ? '' : clockText(time)}</StyledText>
      <StyledText style={styles.time}>{clockText(time + HALF_HOUR_MS)}</StyledText>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { flexDirection: 'row', left: -13 },
  time: { flex: 1, fontFamily: Fonts.main.regular, color: COLOR.WHITE, fontSize: 14, lineHeight: 19.6 },
});
