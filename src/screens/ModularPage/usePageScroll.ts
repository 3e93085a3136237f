import { useEffect, useRef } from 'react';
import type Animated from 'react-native-reanimated';
import { useAnimatedRef } from 'react-native-reanimated';
import { renderRootHeaderLeft } from 'src/components/header/RootNavigationHeaderLeft';
import { renderRootHeaderRight } from 'src/components/header/RootNavigationHeaderRight';
import { useAnimatedHeader } from 'src/components/header/useAnimatedHeader';
import { useHeaderConfig } from 'src/components/header/useHeaderConfig';
import { isChannelsCatchupDataSource } from 'src/config/dataSourceKinds';
import type { AppModuleConfig, PageStyling } from 'src/config/types';

interface PageScroll {
  modules: readonly AppModuleConfig[];
  pageStyle: PageStyling;
  isRoot: boolean;
  hasGallery: boolean;
  /** The params of the route. When they change, the same screen shows another page, which must begin at its top. */
  params: object;
}

/** Connects the scroll position of the page's list with the header, which changes while the user scrolls. */
export function usePageScroll({ modules, pageStyle, isRoot, hasGallery, params }: PageScroll) {
  const list = useAnimatedRef<Animated.FlatList<AppModuleConfig>>();
  const { pageScrollPosition, onScroll } = useAnimatedHeader();

  const hasCatchupChannels = modules.some(({ datasource }) => isChannelsCatchupDataSource(datasource));
  useHeaderConfig({
    pageScrollPosition,
    pageStyle,
    isStickyHeader: isRoot,
    isGradientNeeded: hasGallery,
    needsClose: false,
    needsCast: true,
    headerLeft: hasCatchupChannels ? renderRootHeaderLeft : undefined,
    headerRight: hasCatchupChannels ? renderRootHeaderRight : undefined,
  });

  const shownParams = useRef(params);
  useEffect(() => {
    if (shownParams.current !== params) list.current?.scrollToOffset({ offset: 0, animated: false });
    shownParams.current = params;
  }, [params, list]);

  return { list, onScroll };
}
