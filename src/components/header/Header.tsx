import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useCastDevices } from 'src/components/cast/useCastDevices';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import type { PageStyling } from 'src/config/types';
import { isIos } from 'src/platform/os';
import { AnimatedHeaderTitle } from './AnimatedHeaderTitle';
import { HEADER_HEIGHT } from './headerHeight';
import { fadeInOver } from './headerOpacity';
import { SafeAreaView } from './SafeAreaView';
import { SimpleNavigationHeaderLeft } from './SimpleNavigationHeaderLeft';
import { SimpleNavigationHeaderRight } from './SimpleNavigationHeaderRight';
import { SimpleNavigationHeaderRightWithCast } from './SimpleNavigationHeaderRightWithCast';
import type { HeaderNavigation, HeaderRoute, RenderHeaderPart } from './types';

interface HeaderProps {
  navigation: HeaderNavigation;
  route: HeaderRoute;
  headerLeft?: RenderHeaderPart;
  headerRight?: RenderHeaderPart;
  headerTitle?: string;
  headerTitleStyle?: StyleProp<TextStyle>;
  headerBackground?: RenderHeaderPart;
  /**
   * The scroll position of the page below. If it is given, the header's background and title fade in as the page
   * scrolls.
   */
  pageScrollPosition?: SharedValue<number>;
  needsClose?: boolean;
  needsCast?: boolean;
  onCloseButton?: () => void;
  onCustomPress?: () => void;
  titleTestID?: string;
  pageStyle?: PageStyling;
}

export function Header({
  navigation,
  route,
  headerLeft,
  headerRight,
  headerTitle,
  headerTitleStyle,
  headerBackground,
  pageScrollPosition,
  needsClose = true,
  needsCast = false,
  onCloseButton,
  onCustomPress,
  titleTestID,
  pageStyle,
}: HeaderProps) {
  const color = usePageStyleFromTitle().backgroundColor ?? pageStyle?.backgroundColor;
  const hasDevices = useCastDevices().length > 0;
  const isRoot = !!route.params?.isRoot;
  const ownColor = useAnimatedStyle(() => {
    if (!pageScrollPosition) return { opacity: 1 };
    return { opacity: isRoot ? 0 : fadeInOver(HEADER_HEIGHT, pageScrollPosition.value) };
  });

  const closeProps = { navigation, needsClose, onCloseButton };
  const renderRight = (): ReactNode =>
    needsCast && (hasDevices || isIos()) ? (
      <SimpleNavigationHeaderRightWithCast {...closeProps} scrollPosition={pageScrollPosition} />
    ) : (
      <SimpleNavigationHeaderRight {...closeProps} />
    );

  return (
    <SafeAreaView edges={['top']} testID={APPIUM_KEYS.HEADER.DEFAULT}>
      {headerBackground?.()}
      <Animated.View style={[StyleSheet.absoluteFill, styles.untouchable, { backgroundColor: color }, ownColor]} />
      <View style={styles.bar}>
        <View style={styles.left}>
          {headerLeft?.() || (
            <SimpleNavigationHeaderLeft
              navigation={navigation}
              route={route}
              onCustomPress={onCustomPress}
              titleTestID={titleTestID}
            />
          )}
          {headerTitle && pageScrollPosition && (
            <AnimatedHeaderTitle
              scrollPosition={pageScrollPosition}
              headerTitle={headerTitle}
              headerStyle={headerTitleStyle}
            />
          )}
        </View>
        {headerRight?.() || renderRight()}
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
  bar: { height: HEADER_HEIGHT, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  left: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
});
