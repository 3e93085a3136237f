import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { CloseIcon } from 'src/components/images/icons';
import { useSideSpace, useTopBarSpace } from 'src/components/player/controls/sideSpace';
import { PlayerModal } from 'src/components/player/PlayerModal';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { backgroundTransparent } from 'src/config/colors';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { TrackSections } from './TrackSections';
import type { TrackMenuProps } from './trackMenuProps';

/** The menu on phones, which covers the whole picture. */
export const SubtitleAudioOverlay = memo(function SubtitleAudioOverlay({
  isVisible,
  onClose,
  ...sections
}: TrackMenuProps) {
  const { left, right } = useSafeAreaInsets();
  const side = useSideSpace();
  const closeSide = useTopBarSpace();
  return (
    <PlayerModal aria-label={useTranslate()('SCREEN_PLAYER_SUBTITLES_BUTTON')} isVisible={isVisible} onBack={onClose}>
      <View style={[styles.cover, { paddingLeft: left + side, paddingRight: right + side }]}>
        <TrackSections {...sections} columnStyle={styles.column} />
        <SvgIconButton
          Svg={CloseIcon}
          fill={sections.bodyColor}
          testID={APPIUM_KEYS.DETAIL.CLOSE_BUTTON}
          label={UI_TEXT_KEYS.CLOSE_BUTTON}
          onPress={onClose}
          style={[styles.close, { right: right + closeSide }]}
        />
      </View>
    </PlayerModal>
  );
});

const styles = StyleSheet.create({
  cover: { flex: 1, flexDirection: 'row', gap: 24, backgroundColor: backgroundTransparent(0.9) },
  column: { flex: 1, marginTop: widthPercentageToDP(72) },
  // At the same place as the player's own close button, which is visible through the menu.
  close: { position: 'absolute', top: 22, marginRight: 8 },
});
