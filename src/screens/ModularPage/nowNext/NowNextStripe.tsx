import { memo, type Ref, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStripeDataManager } from 'src/components/data/useStripeDataManager';
import { useNowNextLazyLoading } from 'src/components/nowNext/useNowNextLazyLoading';
import { LoadingFooter, RowFrame } from 'src/components/rows/RowFrame';
import { Ribbon } from 'src/components/rows/ribbon/Ribbon';
import { StripePlaceholder } from 'src/components/rows/StripePlaceholder';
import { useIsPlaceholderShown } from 'src/components/rows/useIsPlaceholderShown';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import type { TileItem } from 'src/components/tiles/content/tileItem';
import type { AppModuleConfig, DataSource } from 'src/config/types';
import { type NowNextStripeHandle, useStripeImperativeHandle } from './useStripeImperativeHandle';

interface NowNextStripeProps {
  ref?: Ref<NowNextStripeHandle>;
  module: AppModuleConfig & { datasource: DataSource };
  navigation?: { navigate(name: string, params?: object): void };
  stripeIndex: number;
  itemId: string;
  /** Any number. It only tells the loading hooks that this list is a row of a page. */
  lastViewableItem: number;
  searchTerm?: string;
  onItemPress: (item: TileItem, module: AppModuleConfig, index: number) => void;
  onDataRetrieved?: (itemId: string, count: number) => void;
  /** Called when the row could not load. The page then shows one error for all its rows. */
  onFailure?: (itemId: string) => void;
}

/** A row with the current and the next programme of each channel. */
export const NowNextStripe = memo(function NowNextStripe(props: NowNextStripeProps) {
  const { ref, module, navigation, onItemPress, ...place } = props;
  const { id, title, type, style, datasource, hideContentMarker } = module;
  const pageStyle = usePageStyleOfOwnScreen();
  const { isFetching, getStripeData, resetStripeData } = useStripeDataManager({ initialIsFetching: true });
  const [loadingAttempt, setLoadingAttempt] = useState(0);
  const loading = { ...place, datasource, getStripeData, onSetLoadingAttempt: setLoadingAttempt };
  const nowNext = useNowNextLazyLoading({ ...loading, loadingAttempt, updateWhenPlayerVisible: true });
  const { items, totalItems, allItemsLoaded, isLoadingMore, onEndReached, onRefresh } = nowNext;
  // Without channels no request is sent, so there is nothing to wait for.
  const isPlaceholderShown = useIsPlaceholderShown(isFetching && totalItems > 0);
  useStripeImperativeHandle({ ...loading, forwardedRef: ref, resetStripeData, onRefresh });
  const { itemId, onDataRetrieved } = place;
  const count = items.length;
  useEffect(() => {
    // Reported whenever the number of items changes, and not only after the first load: if that brought no items, a
    // later update may bring some.
    if (count > 0) onDataRetrieved?.(itemId, count);
  }, [itemId, count, onDataRetrieved]);
  const press = useCallback(
    (item: TileItem, _module: unknown, index: number) => onItemPress(item, module, index),
    [onItemPress, module],
  );

  if (isPlaceholderShown) {
    return (
      <View style={styles.loading}>
        <StripePlaceholder type={type} />
      </View>
    );
  }
  if (items.length === 0) return null;
  return (
    <View style={styles.container}>
      <RowFrame
        module={module}
        index={place.stripeIndex}
        navigation={navigation}
        totalItems={totalItems}
        searchTerm={place.searchTerm}
        bodyColor={pageStyle.bodyColor}
      >
        <Ribbon
          items={items}
          stripeId={`${id}_${title}`}
          template={type}
          moduleStyle={style?.stripe}
          pageStyle={pageStyle}
          hideContentMarker={hideContentMarker}
          onPress={press}
          onEndReached={onEndReached}
          onEndReachedThreshold={1}
          ListFooterComponent={allItemsLoaded ? null : <LoadingFooter isLoading={isLoadingMore} />}
        />
      </RowFrame>
    </View>
  );
});

const styles = StyleSheet.create({
  container: { marginBottom: 20 },
  // `StripePlaceholder` is as high as a row of films. With this margin it takes as much space as a row of channels,
  // whose tiles are higher.
  loading: { marginBottom: 8 },
});
