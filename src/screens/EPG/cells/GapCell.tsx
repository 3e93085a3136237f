import { Pressable } from 'react-native';
import { commonStyles } from 'src/components/theme/commonStyles';
import { useTranslate } from 'src/services/locale/useTranslate';
import { MissingDataCell } from './MissingDataCell';

interface GapCellProps {
  channelName?: string;
  onPress: () => void;
}

/** A cell for which no programme is known. A press on it plays the channel. */
export function GapCell({ channelName, onPress }: GapCellProps) {
  const translate = useTranslate();
  const name = [translate('EPG_NO_INFO'), channelName].filter(Boolean).join(', ');
  return (
    <Pressable role="button" aria-label={name} style={commonStyles.flex} onPress={onPress}>
      <MissingDataCell />
    </Pressable>
  );
}
