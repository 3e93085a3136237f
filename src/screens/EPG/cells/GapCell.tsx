import { Pressable } from 'react-native';
import { commonStyles } from 'src/components/theme/commonStyles';
import { useTranslate } from 'src/services/locale/useTranslate';
import { useGridTurns } from '../engine/GridTurns';
import { cellPress } from './cellPress';
import { MissingDataCell } from './MissingDataCell';

interface GapCellProps {
  channelId?: string;
  cellId: string;
  channelName?: string;
  onPress: () => void;
}

/** A cell for which no programme is known. A press on it plays the channel. */
export function GapCell({ channelId, cellId, channelName, onPress }: GapCellProps) {
  const translate = useTranslate();
  const turns = useGridTurns(channelId, cellId);
  const name = [translate('EPG_NO_INFO'), channelName].filter(Boolean).join(', ');
  return (
    <Pressable {...turns} {...cellPress(onPress)} role="button" aria-label={name} style={commonStyles.flex}>
      <MissingDataCell />
    </Pressable>
  );
}
