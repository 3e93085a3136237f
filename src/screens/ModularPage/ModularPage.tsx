import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import { useHeaderHeight } from 'src/components/header/headerHeight';
import { useHeaderConfig } from 'src/components/header/useHeaderConfig';
import { EmptyListView } from 'src/components/loading/EmptyListView';
import { RefreshControl } from 'src/components/loading/RefreshControl';
import { commonStyles } from 'src/components/theme/commonStyles';
import { MODULE_MAIN_MENU_HOME_SCREEN_NAME, type SCREEN } from 'src/services/navigation/screens';
import { selectDefaultPageStyle, selectPageConfigById } from 'src/store/config/selectors';
import { selectIfUserIsGuest } from 'src/store/user/selectors';
import { EventName, NewRelicKPIKeys, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import type { ScreenProps } from '../screenProps';
import { ModuleRow } from './ModuleRow';
import { useRowCounts } from './useRowCounts';

/** A page of the configuration: its modules as rows, one under the other. */
export function ModularPage({ navigation, route }: ScreenProps<SCREEN.PAGE>) {
  const { moduleConfig, isRoot = false } = route.params;
  const page = useSelector(selectPageConfigById(moduleConfig.id)) ?? moduleConfig;
  const defaultStyle = useSelector(selectDefaultPageStyle);
  const { backgroundColor } = page.pageStyle ?? defaultStyle;
  const headerHeight = useHeaderHeight();
  const pageScrollPosition = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    pageScrollPosition.value = contentOffset.y;
  });
  useHeaderConfig({
    pageScrollPosition,
    isStickyHeader: isRoot,
    // It softens the edge of a large picture, but would darken the title of a plain row.
    isGradientNeeded: page.modules[0]?.type === 'GALLERY',
    needsClose: false,
    needsCast: true,
  });
  useHomeScreenTiming(page.title);

  // A new edition of the page has new rows, which load from the start.
  const [edition, setEdition] = useState(0);
  const { noteCount, forgetCounts, areAllEmpty } = useRowCounts();
  const refresh = () => {
    forgetCounts();
    setEdition(edition + 1);
  };

  if (areAllEmpty(page.modules)) {
    return (
      <View style={[commonStyles.flex, { backgroundColor }]}>
        <EmptyListView />
      </View>
    );
  }
  return (
    <View style={[commonStyles.flex, { backgroundColor }]}>
      <Animated.FlatList
        key={edition}
        data={page.modules}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <ModuleRow module={item} navigation={navigation} pageTitle={page.title} onLoaded={noteCount} />
        )}
        initialNumToRender={4}
        windowSize={page.modules.length + 1}
        onScroll={onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        refreshControl={<RefreshControl refreshing={false} onRefresh={refresh} progressViewOffset={headerHeight} />}
        contentContainerStyle={[styles.content, isRoot && { paddingTop: headerHeight + 12 }]}
      />
    </View>
  );
}

/** Ends a timing that the start-up or the sign-in has begun. */
function useHomeScreenTiming(pageTitle: string) {
  const isFocused = useIsFocused();
  const isGuest = useSelector(selectIfUserIsGuest);
  useEffect(() => {
    if (!isFocused || pageTitle !== MODULE_MAIN_MENU_HOME_SCREEN_NAME) return;
    TimeTrackingService.stopTrackTime(
      EventName.SHOW_HOMESCREEN,
      { page: pageTitle, condition: isGuest ? 'GUEST USER' : 'FULL' },
      isGuest ? NewRelicKPIKeys.SHOW_HOMESCREEN_GUEST : NewRelicKPIKeys.SHOW_HOMESCREEN_LOGGED_IN,
    );
  }, [isFocused, isGuest, pageTitle]);
}

const styles = StyleSheet.create({
  content: { paddingTop: 12, paddingBottom: 24 },
});
