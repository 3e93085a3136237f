import { useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useMemo, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import type { PageStyling } from 'src/config/types';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import { getCCIntentFromScreen } from 'src/services/navigation/pageIntents';
import { selectPageStylingByIntent } from 'src/store/config/selectors';
import { AnimatedHeaderBackground } from './AnimatedHeaderBackground';
import { Header } from './Header';
import { HeaderBackground } from './HeaderBackground';
import { useHeaderHeight } from './headerHeight';
import { GRADIENT_HEIGHT } from './NavigationGradient';
import { renderRootHeaderLeft } from './RootNavigationHeaderLeft';
import { renderRootHeaderRight } from './RootNavigationHeaderRight';
import type { HeaderNavigation, HeaderRoute, RenderHeaderPart } from './types';
import { useBackHandler } from './useBackHandler';

export interface HeaderConfig {
  /** Whether the header lies over the page's content instead of above it. */
  headerTransparent?: boolean;
  /** Shown only if `pageScrollPosition` is given. */
  headerTitle?: string;
  headerTitleAlign?: 'left' | 'center';
  pageScrollPosition?: SharedValue<number>;
  needsClose?: boolean;
  needsCast?: boolean;
  /** For the main page of a tab: the header darkens as the page scrolls below it. */
  isStickyHeader?: boolean;
  /** Whether the hardware back key goes back in the stack. */
  isBackHandler?: boolean;
  /**
   * Called when the close button is pressed. If this is missing, the button goes back to the first screen of the stack.
   */
  onCloseButton?: () => void;
  /** Called when the back button in the header is pressed. If this is missing, the button goes back one screen. */
  onCustomPress?: () => void;
  headerRight?: RenderHeaderPart;
  headerLeft?: RenderHeaderPart;
  titleTestID?: string;
  /** The opacity of the sticky header while the page is scrolled to its top. */
  initialOpacityValue?: number;
  isGradientNeeded?: boolean;
  headerCustomStyle?: StyleProp<TextStyle>;
  pageStyle?: PageStyling;
}

/** What the navigator passes to a header. */
interface NavigatorHeaderProps {
  navigation: HeaderNavigation;
  route: HeaderRoute;
}

/** Configures the header of the calling screen, and makes the hardware back key go back in its stack. */
export function useHeaderConfig({
  headerTransparent,
  headerTitle,
  headerTitleAlign,
  pageScrollPosition,
  needsClose = true,
  needsCast = false,
  isStickyHeader = false,
  isBackHandler = true,
  onCloseButton,
  onCustomPress,
  headerRight,
  headerLeft,
  titleTestID,
  initialOpacityValue = 0.7,
  isGradientNeeded = true,
  headerCustomStyle,
  pageStyle,
}: HeaderConfig) {
  const navigation = useNavigation<HeaderNavigation>();
  const route = useRoute() as HeaderRoute;
  const height = useHeaderHeight();
  const [currentTitle, setCurrentHeadertitle] = useState(headerTitle);
  const routeStyle = useSelector(
    useMemo(() => selectPageStylingByIntent(getCCIntentFromScreen(route.name).name), [route.name]),
  );
  const { backgroundColor } = pageStyle ?? routeStyle;
  const isRoot = route.params?.isRoot === true;

  useBackHandler(useCallback(() => isBackHandler && leaveScreen(navigation), [isBackHandler, navigation]));

  useLayoutEffect(() => {
    const shared = {
      headerTitle,
      titleTestID,
      needsCast,
      needsClose,
      pageScrollPosition,
      onCustomPress,
      onCloseButton,
      pageStyle,
    };

    if (pageScrollPosition && isStickyHeader) {
      const headerBackground = () => (
        <HeaderBackground height={height + (isGradientNeeded ? GRADIENT_HEIGHT : 0)}>
          <AnimatedHeaderBackground
            initialOpacityValue={initialOpacityValue}
            scrollPosition={pageScrollPosition}
            isGradientNeeded={isGradientNeeded}
          />
        </HeaderBackground>
      );
      navigation.setOptions({
        headerTransparent: true,
        header: (given: NavigatorHeaderProps) => (
          <Header
            {...given}
            {...shared}
            headerLeft={renderRootHeaderLeft}
            headerRight={renderRootHeaderRight}
            headerBackground={headerBackground}
          />
        ),
      });
      return;
    }

    if (isRoot) {
      navigation.setOptions({
        header: undefined,
        headerLeft: renderRootHeaderLeft,
        headerRight: renderRootHeaderRight,
        headerStyle: { height, backgroundColor },
        headerShadowVisible: false,
      });
      return;
    }

    const isOverPicture = !!headerTransparent && !!pageScrollPosition;
    const headerBackground = () => <HeaderBackground height={height} color={backgroundColor} />;
    navigation.setOptions({
      ...(isOverPicture && { title: currentTitle }),
      headerTransparent,
      headerTitleAlign,
      header: (given: NavigatorHeaderProps) => (
        <Header
          {...given}
          {...shared}
          headerLeft={headerLeft}
          headerRight={headerRight}
          headerTitleStyle={headerCustomStyle}
          headerBackground={isOverPicture ? undefined : headerBackground}
        />
      ),
    });
  }, [
    navigation,
    isRoot,
    height,
    backgroundColor,
    currentTitle,
    headerTransparent,
    headerTitle,
    headerTitleAlign,
    pageScrollPosition,
    needsClose,
    needsCast,
    isStickyHeader,
    onCloseButton,
    onCustomPress,
    headerRight,
    headerLeft,
    titleTestID,
    initialOpacityValue,
    isGradientNeeded,
    headerCustomStyle,
    pageStyle,
  ]);

  return { setCurrentHeadertitle };
}
