import { memo, type Ref, useCallback, useState } from 'react';
import { useStripeDataManager } from 'src/components/data/useStripeDataManager';
import { moreToCome, RowFrame } from 'src/components/rows/RowFrame';
import { Ribbon } from 'src/components/rows/ribbon/Ribbon';
import { StripePlaceholder } from 'src/components/rows/StripePlaceholder';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import type { TileItem } from 'src/components/tiles/content/tileItem';
import type { AppModuleConfig, DataSource } from 'src/config/types';
import type { NowNextData } from 'src/services/content/types';
import { useNowNextLazyLoading } from './useNowNextLazyLoading';
import { type StripeHandle, useStripeImperativeHandle } from './useStripeImperativeHandle';

interface NowNextStripeProps {
  ref?: Ref<StripeHandle>;
  module: AppModuleConfig & { datasource: DataSource };
  navigation?: { navigate(name: string, params?: object): void };
  stripeIndex: number;
  itemId: string;
  /** How far the page has revealed its rows. */
  lastViewableItem: number;
  searchTerm?: string;
  onItemPress: (item: NowNextData, module: AppModuleConfig, index: number) => void;
  onDataRetrieved?: (itemId: string, count: number) => void;
}

/** A page's row of what runs now and next, channel by channel. */
export const NowNextStripe = memo(function NowNextStripe(props: NowNextStripeProps) {
  const { ref, module, navigation, onItemPress, ...place } = props;
  const { stripeIndex, searchTerm } = place;
  const pageStyle = usePageStyleOfOwnScreen();
  const { isFetching, getStripeData, resetStripeData } = useStripeDataManager({ initialIsFetching: true });
  const [loadingAttempt, setLoadingAttempt] = useState(0);
  const loading = {
    ...place,
    datasource: module.datasource,
    getStripeData,
    onSetLoadingAttempt: setLoadingAttempt,
  };
  const nowNext = useNowNextLazyLoading({ ...loading, loadingAttempt, updateWhenPlayerVisible: true });
  const { items, allItemsLoaded, onEndReached, onRefresh } = nowNext;
  useStripeImperativeHandle({ ...loading, forwardedRef: ref, resetStripeData, onRefresh });

  const pressItem = useCallback(
    (item: TileItem, _module: unknown, index: number) => onItemPress(item as NowNextData, module, index),
    [onItemPress, module],
  );

  const { id, title, type: template, style, hideContentMarker } = module;
  if (isFetching) return <StripePlaceholder type={template} />;
  if (items.length === 0) return null;
  return (
    <RowFrame
      module={module}
      index={stripeIndex}
      navigation={navigation}
      totalItems={items.length}
      searchTerm={searchTerm}
      bodyColor={pageStyle.bodyColor}
    >
      <Ribbon
        items={items}
        stripeId={`${id}_${title}`}
        template={template}
        moduleStyle={style?.stripe}
        pageStyle={pageStyle}
        hideContentMarker={hideContentMarker}
        onPress={pressItem}
        onEndReached={onEndReached}
        onEndReachedThreshold={1}
        ListFooterComponent={allItemsLoaded ? null : moreToCome}
      />
    </RowFrame>
  );
});
