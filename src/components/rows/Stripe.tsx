import { NavigationRouteContext } from '@react-navigation/core';
import { memo, type Ref, useCallback, useContext, useEffect, useImperativeHandle, useMemo } from 'react';
import { useSelector } from 'react-redux';
import { useRowRequest } from 'src/components/data/useRowRequest';
import { isGallery } from 'src/components/gallery/isGallery';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import type { TileItem } from 'src/components/tiles/content/tileItem';
import type { AppModuleConfig } from 'src/config/types';
import { isAndroid } from 'src/platform/os';
import type { ChannelMetadata } from 'src/services/content/types';
import type { RouteParams } from 'src/services/navigation/screens';
import { selectIfNothingWatched } from 'src/store/bookmarks/selectors';
import { TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { Channels } from './channels/Channels';
import { sourcesOf } from './engine/sourcesOf';
import { useModuleDataLoadEnd } from './engine/useModuleDataLoadEnd';
import { useMultisourceLazyLoading } from './engine/useMultisourceLazyLoading';
import { LoadingFooter, RowFrame } from './RowFrame';
import { FavoritesRibbon } from './ribbon/FavoritesRibbon';
import { Ribbon } from './ribbon/Ribbon';
import { rowKind, searchRowName } from './rowKind';
import { rowTestIds } from './rowTestIds';
import { StripePlaceholder } from './StripePlaceholder';
import { useIsPlaceholderShown } from './useIsPlaceholderShown';
import { useListKey } from './useListKey';
import { useRefreshOnFocus } from './useRefreshOnFocus';
import { useRemovalBanner } from './useRemovalBanner';

interface StripeHandle {
  /** Loads the row again from the start. */
  refresh(): Promise<null>;
}

interface StripeProps {
  ref?: Ref<StripeHandle>;
  module: AppModuleConfig;
  navigation?: { navigate(name: string, params?: object): void };
  /** The row's place on its page. */
  stripeIndex: number;
  searchTerm?: string;
  onItemPress?: (item: TileItem, module: AppModuleConfig) => void;
  /** Called with the number of items in the first page of each load. */
  onDataRetrieved?: (moduleId: string, count: number) => void;
  /**
   * Called when a page has loaded or failed. `count` is the number of items that the row has taken so far from the
   * source that was read last. `swrveType` is the row's name in search analytics.
   */
  fetchEndCallback?: (count: number, swrveType?: string) => void;
  onLoadEnd?: () => void;
  /** Called when the row could not load. The page then shows a single error for all rows that failed. */
  onFailure?: (moduleId: string) => void;
  needsLogo?: boolean;
  isSportsPage?: boolean;
  needsSeasonAndEpisodeIndicator?: boolean;
  isChannelPage?: boolean;
}

/** A configured module as a row: its title above a line of tiles. Renders nothing if the module has no items. */
export const Stripe = memo(function Stripe({
  ref,
  module,
  navigation,
  stripeIndex,
  searchTerm,
  onItemPress,
  onDataRetrieved,
  fetchEndCallback,
  onLoadEnd,
  onFailure,
  ...tile
}: StripeProps) {
  const { id, title, type: template, style, hideContentMarker } = module;
  const page = useContext(NavigationRouteContext)?.params as RouteParams | undefined;
  const isOnFavoritesPage = page?.moduleConfig?.intent === 'FAVORITES';
  const kind = useMemo(
    () => rowKind(module, { isOnFavoritesPage, isAndroid: isAndroid() }),
    [module, isOnFavoritesPage],
  );
  const pageStyle = usePageStyleFromTitle();

  const requestRow = useRowRequest();
  const row = useMultisourceLazyLoading({
    multiDataSource: useMemo(() => sourcesOf(module), [module]),
    getData: useCallback(
      (page: Parameters<typeof requestRow>[0]) => requestRow({ ...page, template, searchTerm }),
      [requestRow, template, searchTerm],
    ),
    itemId: id,
    onDataRetrieved,
    swrveType: searchRowName(title),
    fetchEndCallback,
  });
  const { items, isFetching, hasFailed, allItemsLoaded, isLoadingMore, totalItems, onEndReached, onRefresh } = row;

  const isPlaceholderShown = useIsPlaceholderShown(isFetching);
  // If the user has watched nothing, the row "Continue watching" will be empty. It then gets no placeholder, because
  // the rows below would move up when the placeholder disappears.
  const staysEmpty = useSelector(selectIfNothingWatched) && kind.isContinueWatching;
  useModuleDataLoadEnd({ isFetching, onLoadEnd });
  useEffect(() => {
    if (hasFailed) onFailure?.(id);
  }, [onFailure, id, hasFailed]);
  useImperativeHandle(
    ref,
    () => ({
      async refresh() {
        // After a return to the client, a row that has failed may be loading again already. It ignores a soft refresh.
        onRefresh(hasFailed);
        return null;
      },
    }),
    [onRefresh, hasFailed],
  );
  useRefreshOnFocus({ ...row, isPersonal: kind.isPersonal });
  const listKey = useListKey(items.length);
  const removal = useRemovalBanner(pageStyle, kind.isContinueWatching ? onRefresh : undefined);

  const pressItem = useCallback((item: TileItem) => onItemPress?.(item, module), [onItemPress, module]);
  if (isGallery(module)) return null;
  if (isPlaceholderShown) {
    if (staysEmpty) return null;
    return <StripePlaceholder type={template} isChannels={kind.isChannels} hasEditorials={!!module.items?.length} />;
  }
  if (items.length === 0) return null;

  const goOn = () => {
    // The user is already browsing. If the start-up time is still being measured, that measurement is dropped, because
    // its result would be far too long.
    TimeTrackingService.checkAndDeleteStartupEvent();
    onEndReached();
  };
  const testIds = rowTestIds(module, stripeIndex);
  const List = kind.isShrinking ? FavoritesRibbon : Ribbon;
  return (
    <RowFrame
      // A personal row gets shorter when the user removes a tile, and should stay at that place.
      key={isAndroid() && !kind.isPersonal ? listKey : undefined}
      module={module}
      index={stripeIndex}
      navigation={navigation}
      totalItems={totalItems}
      searchTerm={searchTerm}
      bodyColor={pageStyle.bodyColor}
      headerTestId={testIds.header}
    >
      {kind.isChannels ? (
        <Channels
          items={items as ChannelMetadata[]}
          testID={APPIUM_KEYS.STRIPE.CARD}
          moduleStyle={style?.stripe}
          pageStyle={pageStyle}
          onEndReached={onEndReached}
        />
      ) : (
        <List
          {...tile}
          {...removal}
          items={items as TileItem[]}
          stripeId={`${id}_${title}`}
          template={template}
          moduleStyle={style?.stripe}
          pageStyle={pageStyle}
          hideContentMarker={hideContentMarker}
          isContinueWatching={kind.isContinueWatching}
          isTopTen={module.config?.topTen}
          testIDPrefix={testIds.cards}
          onPress={pressItem}
          onEndReached={goOn}
          onEndReachedThreshold={1}
          ListFooterComponent={allItemsLoaded ? null : <LoadingFooter isLoading={isLoadingMore} />}
        />
      )}
    </RowFrame>
  );
});
