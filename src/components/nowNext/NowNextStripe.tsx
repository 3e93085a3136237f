import { memo, type Ref, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useStripeDataManager } from 'src/components/data/useStripeDataManager';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { CARD_GAP, PAGE_MARGIN } from 'src/components/theme/pageMargin';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { Tile } from 'src/components/tiles/Tile';
import type { AppModuleConfig, DataSource } from 'src/config/types';
import { isTablet } from 'src/platform/screen/scaling';
import type { NowNextData } from 'src/services/content/types';
import { useNowNextLazyLoading } from './useNowNextLazyLoading';
import { type StripeHandle, useStripeImperativeHandle } from './useStripeImperativeHandle';

interface NowNextStripeProps {
  ref?: Ref<StripeHandle>;
  module: AppModuleConfig & { datasource: DataSource };
  stripeIndex: number;
  itemId: string;
  /** How far the page has revealed its rows. */
  lastViewableItem: number;
  searchTerm?: string;
  onItemPress: (item: NowNextData, module: AppModuleConfig, index: number) => void;
  onDataRetrieved?: (itemId: string, count: number) => void;
}

/** A page's row of what runs now and next, channel by channel. */
export const NowNextStripe = memo(function NowNextStripe({ ref, module, onItemPress, ...props }: NowNextStripeProps) {
  const { bodyColor } = usePageStyleOfOwnScreen();
  const { isFetching, getStripeData, resetStripeData } = useStripeDataManager({ initialIsFetching: true });
  const [loadingAttempt, setLoadingAttempt] = useState(0);
  const loading = {
    ...props,
    datasource: module.datasource,
    getStripeData,
    onSetLoadingAttempt: setLoadingAttempt,
  };
  const nowNext = useNowNextLazyLoading({ ...loading, loadingAttempt, updateWhenPlayerVisible: true });
  const { items, allItemsLoaded, onEndReached, onRefresh } = nowNext;
  useStripeImperativeHandle({ ...loading, forwardedRef: ref, resetStripeData, onRefresh });

  if (isFetching || items.length === 0) return null;
  return (
    <View style={styles.row}>
      <StyledText role="heading" numberOfLines={2} style={[styles.title, { color: bodyColor }]}>
        <LocalizedText textKey={module.title ?? ''} />
      </StyledText>
      <FlatList
        horizontal
        data={items}
        keyExtractor={({ channel_id }) => `${module.id}_${module.title} ${channel_id}`}
        renderItem={({ item, index }) => (
          <Tile
            item={item}
            card={module.style?.stripe ?? {}}
            hasTitle
            onPress={() => onItemPress(item, module, index)}
          />
        )}
        onEndReached={onEndReached}
        onEndReachedThreshold={1}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.items}
        ListFooterComponent={allItemsLoaded ? null : <LoadingCircle />}
        ListFooterComponentStyle={styles.footer}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { marginBottom: 20 },
  title: { fontFamily: Fonts.main.bold, fontSize: 20, marginHorizontal: PAGE_MARGIN, marginBottom: 10 },
  items: { paddingHorizontal: PAGE_MARGIN, gap: CARD_GAP },
  footer: { height: isTablet ? 116 : 122, justifyContent: 'center' },
});
