import type { Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { hexColorToRGBA } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { useAnnouncement } from 'src/platform/accessibility';
import { heightPercentageToDP, isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { ActionBannerIcons, type BannerIcon } from './ActionBannerIcons';
import { BOTTOM_TAB_BAR_HEIGHT } from './tabBarStyles';

interface ActionBannerProps {
  textKey?: string;
  Icon?: BannerIcon;
  pageStyle: PageStyling;
  iconStyle?: StyleProp<ViewStyle>;
  fillColor?: string;
  closeBannerAction?: () => void;
  /** The methods of `Swipeable`. `close` moves the banner back to its place after it was swiped away. */
  ref?: Ref<SwipeableMethods>;
}

/**
 * A banner that the user can swipe away to the right. `Swipeable` moves a banner by the width of the view behind it.
 * That view is empty here, and as wide as the banner, so that the banner moves away completely.
 */
export function ActionBanner({
  textKey = '',
  Icon = ActionBannerIcons.INFO,
  pageStyle,
  iconStyle,
  fillColor = 'white',
  closeBannerAction,
  ref,
}: ActionBannerProps) {
  const insets = useSafeAreaInsets();
  const announcement = useAnnouncement(useTranslate()(textKey));
  return (
    <View
      {...announcement}
      style={[styles.place, isTablet ? styles.tabletPlace : { bottom: BOTTOM_TAB_BAR_HEIGHT + insets.bottom }]}
    >
      <Swipeable
        ref={ref}
        friction={1}
        leftThreshold={BANNER_WIDTH / 4}
        overshootLeft={false}
        renderLeftActions={() => <View style={styles.swipedAway} />}
        onSwipeableOpen={closeBannerAction}
      >
        <View style={[styles.banner, { backgroundColor: pageStyle.foregroundColor }]}>
          <View style={[styles.content, { backgroundColor: hexColorToRGBA(pageStyle.whiteColor, 0.05) }]}>
            <Icon fill={fillColor} style={iconStyle} />
            <StyledText category="body2" numberOfLines={4} style={[styles.text, { color: pageStyle.bodyColor }]}>
              <LocalizedText textKey={textKey} />
            </StyledText>
          </View>
        </View>
      </Swipeable>
    </View>
  );
}

const BANNER_WIDTH = isTablet ? 340 : widthPercentageToDP(328);

const styles = StyleSheet.create({
  place: { position: 'absolute', alignSelf: 'center', width: BANNER_WIDTH },
  tabletPlace: { alignSelf: 'auto', top: heightPercentageToDP(72), right: 44 },
  swipedAway: { width: BANNER_WIDTH },
  banner: { borderRadius: 4, overflow: 'hidden' },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  text: { flex: 1 },
});
