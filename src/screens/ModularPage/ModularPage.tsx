import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { BackgroundIndex } from 'src/components/backgrounds/BackgroundIndex';
import { withErrorBoundary } from 'src/components/errorBoundary/withErrorBoundary';
import { isGallery } from 'src/components/gallery/isGallery';
import { belowHeader } from 'src/components/header/belowHeader';
import { useHeaderHeight } from 'src/components/header/headerHeight';
import { LoadFailure } from 'src/components/loading/LoadFailure';
import { RefreshControl } from 'src/components/loading/RefreshControl';
import { RowFailure } from 'src/components/rows/RowFailure';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { isIos } from 'src/platform/os';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { isTablet } from 'src/platform/screen/scaling';
import type { SCREEN } from 'src/services/navigation/screens';
import { refreshTimes } from 'src/services/refresh/refreshTimes';
import { selectDefaultPageStyle, selectPageConfigById } from 'src/store/config/selectors';
import type { ScreenProps } from '../screenProps';
import { SPORTS_PAGE_SLUG } from './editorial/editorialActions';
import { NoModules } from './NoModules';
import { PageModule } from './PageModule';
import { useHomeScreenTiming } from './useHomeScreenTiming';
import { usePageItemPress } from './usePageItemPress';
import { usePageModules } from './usePageModules';
import { usePageReady } from './usePageReady';
import { usePageScroll } from './usePageScroll';
import { usePlaySavedItem } from './usePlaySavedItem';
import { useTopModulesFirst } from './useTopModulesFirst';

/** A page of the configuration: its modules one under the other. */
function Page({ navigation, route: { params } }: ScreenProps<SCREEN.PAGE>) {
  const { moduleConfig, isRoot = false } = params;
  const storedPage = useSelector(selectPageConfigById(moduleConfig.id));
  const { id, title, modules, ...page } = storedPage ?? moduleConfig;
  const defaultStyle = useSelector(selectDefaultPageStyle);
  const pageStyle = page.pageStyle ?? defaultStyle;
  const { backgroundColor } = pageStyle;

  const isReady = usePageReady(isRoot);
  const { onItemPress, play, dialogs, closeLoginDialog } = usePageItemPress(navigation, title);
  usePlaySavedItem(play);
  useHomeScreenTiming(title);

  const [mayHaveGallery, setHasGallery] = useState(true);
  // The operator can remove the gallery while the page is open.
  const hasGallery = mayHaveGallery && modules.some(isGallery);
  const { list, onScroll } = usePageScroll({ modules, pageStyle, isRoot, hasGallery, params });
  const headerHeight = useHeaderHeight();
  const { top: statusBarHeight } = useSafeAreaInsets();
  // On phones, the gallery leaves room for the header's bar itself, so the page only adds the height of the status bar.
  // On tablets, the gallery begins at the top edge of the screen.
  const galleryTop = isTablet ? 0 : statusBarHeight;
  const { backgroundImage } = usePageStyleFromTitle();
  const background = hasGallery ? null : <BackgroundIndex extraStyle={commonStyles.absolute} />;

  const rows = usePageModules(modules);
  const shownModules = useTopModulesFirst(modules, rows.isRowEmpty);
  const { isEmpty, clearStatuses } = rows;
  useEffect(() => {
    if (isReady) return;
    // Without a connection nobody can log in, so the login dialog closes. If it stayed open, it would appear again
    // together with the reloaded rows.
    closeLoginDialog();
    clearStatuses();
  }, [isReady, closeLoginDialog, clearStatuses]);
  const isFocused = useIsFocused();
  const tryAgain = useStableCallback(() => {
    if (isEmpty || rows.firstFailed) rows.retryFailed();
  });
  useEffect(() => {
    // When the user returns to the page, the failed rows load again. If the whole page was empty, all rows do:
    // favourites, for example, may have been added on another screen. A page in the background doesn't retry, because
    // it could fail again without end.
    if (isFocused) tryAgain();
  }, [isFocused]);
  const retryFailedRows = useStableCallback(() => {
    if (rows.firstFailed) rows.retryFailed();
  });
  // They also load again when the user returns to the client while the page is open. A page that is only empty doesn't,
  // because its placeholders would appear each time.
  useEffect(() => (isFocused ? refreshTimes.subscribe(retryFailedRows) : undefined), [isFocused]);

  if (!isReady) return <View style={[commonStyles.flex, { backgroundColor }]} />;
  if (isEmpty && rows.firstFailed) {
    return (
      <View style={[commonStyles.flex, { backgroundColor }]}>
        <LoadFailure onRetry={clearStatuses} fillsPage />
      </View>
    );
  }
  if (isEmpty) return <NoModules id={id} intent={page.intent} backgroundColor={backgroundColor} />;
  return (
    <View style={[commonStyles.flex, { backgroundColor }]}>
      {!backgroundImage && background}
      <Animated.FlatList
        {...belowHeader}
        ref={list}
        data={shownModules}
        keyExtractor={(module) => module.id}
        renderItem={({ item: module, index }) => (
          <>
            <PageModule
              module={module}
              index={index}
              pageTitle={title}
              pageStyle={pageStyle}
              navigation={navigation}
              isSportsPage={storedPage?.slug === SPORTS_PAGE_SLUG}
              isRoot={isRoot}
              registerHandle={rows.registerHandle}
              setHasGallery={setHasGallery}
              onItemPress={onItemPress}
              onDataRetrieved={rows.reportCount}
              onFailure={rows.reportFailure}
            />
            {module.id === rows.firstFailed && <RowFailure module={module} index={index} onRetry={rows.retryFailed} />}
          </>
        )}
        ListHeaderComponent={backgroundImage ? background : null}
        ListHeaderComponentStyle={commonStyles.absolute}
        initialNumToRender={5}
        maxToRenderPerBatch={5}
        windowSize={modules.length + 1}
        viewabilityConfig={halfVisible}
        onViewableItemsChanged={rows.onViewableItemsChanged}
        onScroll={onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        alwaysBounceVertical={false}
        nestedScrollEnabled
        refreshControl={
          <RefreshControl
            refreshing={rows.isRefreshing}
            onRefresh={rows.refresh}
            progressViewOffset={isIos() ? 50 : 25}
          />
        }
        contentContainerStyle={[
          styles.content,
          isRoot && { paddingTop: hasGallery ? galleryTop : headerHeight },
          !hasGallery && pageStyle.increasedTopMargin && commonStyles.headerTopMargin,
        ]}
      />
      {dialogs}
    </View>
  );
}

export const ModularPage = withErrorBoundary(Page);

const halfVisible = { itemVisiblePercentThreshold: 50 };

const styles = StyleSheet.create({ content: { paddingBottom: 24 } });
