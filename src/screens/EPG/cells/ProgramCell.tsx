import { Pressable, StyleSheet } from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { COLOR } from 'src/config/colors';
import { clockText } from 'src/services/time/formatDate';
import { useGridTurns } from '../engine/GridTurns';
import type { GuideProgram } from '../model/gridCells';
import { cellPress } from './cellPress';
import { MissingDataCell } from './MissingDataCell';

/** If a programme is not longer than this, its cell is too narrow for the title and shows "..." instead. */
const SHORT_MS = 300_000;

interface ProgramCellProps {
  program: GuideProgram;
  channelName?: string;
  live: boolean;
  selected: boolean;
  handlePress: (program: GuideProgram) => void;
}

export function ProgramCell({ program, channelName, live, selected, handlePress }: ProgramCellProps) {
  const { id, channelId, title, startTime, endTime } = program;
  const turns = useGridTurns(channelId, id);
  if (!id) return <MissingDataCell />;
  const times = `${clockText(startTime)} - ${clockText(endTime)}`;
  const isShort = endTime - startTime <= SHORT_MS;
  const ground = selected ? COLOR.primary : live ? COLOR.epgProgramLive : COLOR.CYAN_BLUE;
  return (
    <Pressable
      {...turns}
      {...cellPress(() => handlePress(program))}
      role="button"
      aria-label={[title, times, channelName].filter(Boolean).join(', ')}
      style={({ pressed }) => [
        styles.cell,
        { backgroundColor: ground },
        isShort && styles.short,
        pressed && styles.pressed,
      ]}
    >
      <StyledText numberOfLines={1} style={[styles.title, selected && styles.selected]}>
        {isShort ? '...' : title}
      </StyledText>
      {!isShort && (
        <StyledText numberOfLines={1} style={styles.times}>
          {times}
        </StyledText>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cell: { flex: 1, justifyContent: 'center', paddingHorizontal: 12 },
  short: { paddingHorizontal: 0, alignItems: 'center' },
  pressed: { opacity: 0.5 },
  title: { fontFamily: Fonts.main.regular, color: COLOR.WHITE, fontSize: 14 },
  selected: { fontFamily: Fonts.main.bold },
  times: { fontFamily: Fonts.main.regular, color: COLOR.WHITE, fontSize: 10 },
});
