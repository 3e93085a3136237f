import { useCallback, useEffect, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { useDetailPageDataManager } from 'src/components/data/useDetailPageDataManager';
import { withErrorBoundary } from 'src/components/errorBoundary/withErrorBoundary';
import { SafeAreaView } from 'src/components/header/SafeAreaView';
import { useAnimatedHeader } from 'src/components/header/useAnimatedHeader';
import { useHeaderConfig } from 'src/components/header/useHeaderConfig';
import { useSafeAreaEdges } from 'src/components/header/useSafeAreaEdges';
import { SkeletonLoading, SkeletonLoadingTypes } from 'src/components/loading/SkeletonLoading';
import { commonStyles } from 'src/components/theme/commonStyles';
import { useReachability } from 'src/platform/reachability';
import { isEpisode, isProgramMetadata } from 'src/services/content/typeGuards';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import { redirectTo } from 'src/services/navigation/navigation';
import { getDetailPageIntent } from 'src/services/navigation/pageIntents';
import { NAVIGATION_BACK, SCREEN } from 'src/services/navigation/screens';
import { retryNow } from 'src/services/responseCache/retryLater';
import { useRetryLater } from 'src/services/responseCache/useRetryLater';
import { selectPageStylingByIntent } from 'src/store/config/selectors';
import type { ScreenProps, StackNavigation } from '../screenProps';
import { DetailBody } from './DetailBody';
import { DetailsErrorDialog } from './DetailsErrorDialog';
import { DetailsNavigationHeaderLeft } from './header/DetailsNavigationHeaderLeft';
import { useDisplayedItem } from './useDisplayedItem';

/** All about one film, programme or series, and the ways to watch it. */
export const DetailPage = withErrorBoundary(function DetailPage({
  navigation,
  route: { params },
}: ScreenProps<SCREEN.DETAILS> & { navigation: StackNavigation }) {
  const { item: routeItem, customBackRoute } = params;
  const { data, getDetailsData, isFetching } = useDetailPageDataManager();
  const [hasRequested, setHasRequested] = useState(false);
  // An item of the type `PROGRAM` already contains all its details, so there is nothing more to load.
  const isAllKnown = isProgramMetadata(routeItem);
  // After an empty response, `data` is `routeItem` itself. If a link opened the page, `routeItem` only has an id, so
  // there is nothing to show.
  const isUnknown = data === routeItem && !routeItem.title;
  const details = isAllKnown ? routeItem : isUnknown ? undefined : data;
  const { displayedItem, onSetDetailsItem } = useDisplayedItem(params.shownEpisode ?? routeItem, details);
  const isEpisodeShown = isEpisode(displayedItem);
  const { id, season_no, episode_no } = displayedItem ?? {};
  useEffect(() => {
    if (isEpisodeShown) navigation.setParams({ shownEpisode: { id, season_no, episode_no } });
  }, [navigation, isEpisodeShown, id, season_no, episode_no]);
  const isOffline = useReachability().isConnected === false;
  const edges = useSafeAreaEdges();
  const { name: intent } = getDetailPageIntent(routeItem);
  const pageStyle = useSelector(useMemo(() => selectPageStylingByIntent(intent), [intent]));

  useEffect(() => {
    setHasRequested(true);
    if (!isAllKnown) void getDetailsData({ item: routeItem });
  }, [getDetailsData, routeItem, isAllKnown]);
  // If the bookmarks could not be loaded, this loads them again, so that the user can resume this item.
  useEffect(() => retryNow('places'), []);
  const lacksDetails = !isFetching && data === routeItem && !isUnknown;
  // If the details could not be loaded, they are requested again later. Until then, the page shows what the pressed tile
  // contained.
  useRetryLater(lacksDetails || undefined, () => getDetailsData({ item: routeItem }));
  useEffect(() => {
    // Without a connection, this page must not report an error itself, so `hasRequested` becomes false. `GenericError`
    // reports the lost connection, and reloads this page when the connection is back.
    if (isOffline) setHasRequested(false);
  }, [isOffline]);

  const leave = useCallback(() => {
    // Usually the tabs are still mounted below this page, so going back is enough. Opening the tabs again would load
    // and render their page a second time.
    if (navigation.canGoBack()) leaveScreen(navigation);
    else redirectTo(customBackRoute && customBackRoute !== NAVIGATION_BACK ? customBackRoute : SCREEN.ROOT);
  }, [navigation, customBackRoute]);

  const { pageScrollPosition, onScroll } = useAnimatedHeader();
  const { bodyColor, backgroundColor } = pageStyle;
  const title = details?.title || displayedItem?.title;
  const { setCurrentHeadertitle } = useHeaderConfig({
    headerTransparent: true,
    headerTitleAlign: 'left',
    headerTitle: title,
    headerLeft: useCallback(
      () => <DetailsNavigationHeaderLeft onBack={leave} scrollPosition={pageScrollPosition} bodyColor={bodyColor} />,
      [leave, pageScrollPosition, bodyColor],
    ),
    pageScrollPosition,
    needsClose: false,
    needsCast: true,
  });
  useEffect(() => setCurrentHeadertitle(displayedItem?.title ?? ''), [setCurrentHeadertitle, displayedItem?.title]);

  const hasFailed = hasRequested && !isFetching && !details;
  return (
    <SafeAreaView edges={edges} style={[commonStyles.flex, { backgroundColor }]}>
      {hasFailed && <DetailsErrorDialog item={routeItem} isDeeplink={!!params.isDeeplink} onLeave={leave} />}
      {details && displayedItem && !isOffline && (
        <DetailBody
          {...params}
          details={details}
          displayedItem={displayedItem}
          onSetDetailsItem={onSetDetailsItem}
          pageStyle={pageStyle}
          navigation={navigation}
          onScroll={onScroll}
        />
      )}
      {isFetching && !details && (
        <SkeletonLoading animationType={SkeletonLoadingTypes.DETAIL} customBackgroundColor={backgroundColor} />
      )}
    </SafeAreaView>
  );
});
