import { Pressable, StyleSheet, View } from 'react-native';
import { PlayerModal } from 'src/components/player/PlayerModal';
import { blackTransparent, COLOR } from 'src/config/colors';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { TrackSections } from './TrackSections';
import type { TrackMenuProps } from './trackMenuProps';

/** The menu on tablets: a box at the lower edge. A press anywhere except on its rows closes it. */
export function SubtitleAudioDropDown({ isVisible, onClose, ...sections }: TrackMenuProps) {
  const translate = useTranslate();
  return (
    <PlayerModal aria-label={translate('SCREEN_PLAYER_SUBTITLES_BUTTON')} isVisible={isVisible} onBack={onClose}>
      <Pressable accessible={false} tabIndex={-1} onPress={onClose} style={styles.backdrop}>
        <View style={styles.box}>
          <TrackSections {...sections} columnStyle={styles.column} />
        </View>
        {/* A screen reader can't press what has no name, so the space above the box is also a button. */}
        <Pressable
          role="button"
          aria-label={translate(UI_TEXT_KEYS.CLOSE_BUTTON)}
          onPress={onClose}
          style={styles.spaceAbove}
        />
      </Pressable>
    </PlayerModal>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    // The box comes first, so that a keyboard reaches its rows before the button above it.
    flexDirection: 'column-reverse',
    alignItems: 'center',
    backgroundColor: blackTransparent(0.7),
    cursor: 'auto',
  },
  spaceAbove: { flex: 1, alignSelf: 'stretch', outlineOffset: -2, cursor: 'auto' },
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
