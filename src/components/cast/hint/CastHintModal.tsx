import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { CloseIcon } from 'src/components/images/icons';
import { PlayerModal } from 'src/components/player/PlayerModal';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { COLOR, whiteTransparent } from 'src/config/colors';
import { InertView } from 'src/platform/inertView';
import { isTablet } from 'src/platform/screen/scaling';
import { selectIfSignedIn } from 'src/store/user/selectors';
import { CAST_TEXT_KEYS } from 'src/translations/keys/castTextKeys';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { ScreenCastButton } from '../ScreenCastButton';

interface CastHintModalProps {
  isHintModalVisible: boolean;
  handleHideModal: () => void;
  /** The distance from the right edge of the cast button to the right end of the header's buttons. */
  buttonInset?: number;
  bodyColor?: string;
}

/** A hint above the page, which points at the cast button in the header. */
export function CastHintModal({ isHintModalVisible, handleHideModal, buttonInset = 0, bodyColor }: CastHintModalProps) {
  const isSignedIn = useSelector(selectIfSignedIn);
  const { top } = useSafeAreaInsets();
  if (!isSignedIn) return null;
  return (
    <PlayerModal isVisible={isHintModalVisible} onBack={handleHideModal}>
      <Pressable accessible={false} tabIndex={-1} onPress={handleHideModal} style={StyleSheet.absoluteFill} />
      <View pointerEvents="box-none" style={{ marginTop: top }}>
        <InertView isInert style={[styles.badge, { marginRight: HEADER_PADDING + buttonInset - BADGE_OVERHANG }]}>
          <ScreenCastButton />
        </InertView>
        <View style={styles.box}>
          <View style={styles.veil}>
            <LocalizedText
              textKey={CAST_TEXT_KEYS.SCREEN_CAST_INTRDUCTION_DESCRIPTION}
              style={[styles.text, { color: bodyColor }]}
            />
            <SvgIconButton
              Svg={CloseIcon}
              fill={bodyColor}
              label={UI_TEXT_KEYS.CLOSE_BUTTON}
              onPress={handleHideModal}
              style={styles.close}
            />
          </View>
        </View>
      </View>
    </PlayerModal>
  );
}

const BADGE = 36;
const BADGE_OVERHANG = (BADGE - 24) / 2;
const HEADER_PADDING = StyleSheet.flatten(commonStyles.headerDefaultPaddingRight).paddingRight;

const styles = StyleSheet.create({
  badge: {
    width: BADGE,
    height: BADGE,
    marginTop: 6,
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE / 2,
    backgroundColor: COLOR.BLACK,
  },
  box: {
    marginTop: 4,
    marginHorizontal: isTablet ? 45 : 16,
    alignSelf: isTablet ? 'flex-end' : 'stretch',
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: COLOR.CYAN_BLUE,
  },
  veil: { flexDirection: 'row', alignItems: 'center', padding: 8, backgroundColor: whiteTransparent(0.15) },
  text: {
    flexGrow: 1,
    flexShrink: 1,
    fontSize: 14,
    fontFamily: Fonts.main.regular,
    ...(isTablet && { maxWidth: 328 }),
  },
  close: { width: 40, height: 40 },
});
