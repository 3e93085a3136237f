import { Pressable, StyleSheet, View } from 'react-native';
import { blackTransparent, COLOR } from 'src/config/colors';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { PlayerModal } from '../PlayerModal';
import { TrackSections } from './TrackSections';
import type { TrackMenuProps } from './trackMenuProps';

/** The menu on tablets: a box at the lower edge. A press anywhere except on its rows closes it. */
export const SubtitleAudioDropDown = ({ isVisible, onClose, ...sections }: TrackMenuProps) => (
  <PlayerModal aria-label={useTranslate()('SCREEN_PLAYER_SUBTITLES_BUTTON')} isVisible={isVisible} onBack={onClose}>
    <Pressable accessible={false} tabIndex={-1} onPress={onClose} style={styles.backdrop}>
      <View style={styles.box}>
        <TrackSections {...sections} columnStyle={styles.column} />
      </View>
    </Pressable>
  </PlayerModal>
);

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    backgroundColor: blackTransparent(0.7),
    cursor: 'auto',
  },
  box: {
    width: widthPercentageToDP(480),
    height: heightPercentageToDP(300),
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingTop: 24,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: COLOR.background,
  },
  column: { flexGrow: 0, width: widthPercentageToDP(204) },
});
