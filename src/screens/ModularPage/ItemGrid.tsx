import { useMemo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { EmptyListView } from 'src/components/loading/EmptyListView';
import { LoadFailure } from 'src/components/loading/LoadFailure';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { RefreshControl } from 'src/components/loading/RefreshControl';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { commonStyles } from 'src/components/theme/commonStyles';
import { CARD_GAP, PAGE_MARGIN } from 'src/components/theme/pageMargin';
import { Tile, type TileItem } from 'src/components/tiles/Tile';
import type { CardGeometry, ModuleSource } from 'src/config/types';
import { isTablet, screenWidth } from 'src/platform/screen/scaling';
import { useListItems } from './useListItems';

interface ItemGridProps {
  sources: readonly ModuleSource[];
  template?: string;
  searchTerm?: string;
  card?: Partial<CardGeometry>;
  /** Small cards stand closer: channels and portraits. */
  hasSmallCards?: boolean;
  shows?: (item: TileItem) => boolean;
  onItemPress: (item: TileItem) => void;
}

/** A whole list as a grid that grows as it is scrolled. */
export function ItemGrid({ sources, template, searchTerm, card, hasSmallCards, shows, onItemPress }: ItemGridProps) {
  const { items, status, loadMore, reload, retry } = useListItems({ sources, template, searchTerm });
  const columns = (isTablet ? 4 : 2) * (hasSmallCards ? 1.5 : 1);
  const width = Math.floor((screenWidth - 2 * PAGE_MARGIN - CARD_GAP * (columns - 1)) / columns);
  const sizedCard = useMemo(() => ({ ...card, width }), [card, width]);
  const isLoading = status === 'loading';

  if (items.length === 0 && isLoading) return <LoadingCircle style={commonStyles.flex} />;
  return (
    <FlatList
      data={shows ? items.filter(shows) : items}
      numColumns={columns}
      keyExtractor={(item, index) => `${item.id} ${index}`}
      renderItem={({ item, index }) => (
        <Tile
          item={item}
          card={sizedCard}
          hasTitle={!hasSmallCards}
          onPress={onItemPress}
          testID={`${APPIUM_KEYS.COLLECTION.CARD_COLLECTION}${index}`}
        />
      )}
      ListEmptyComponent={status === 'loaded' ? EmptyListView : null}
      ListFooterComponent={
        <View style={styles.footer}>
          {isLoading && <LoadingCircle size={32} />}
          {status === 'failed' && <LoadFailure onRetry={retry} />}
        </View>
      }
      onEndReached={loadMore}
      onEndReachedThreshold={0.5}
      refreshControl={<RefreshControl refreshing={false} onRefresh={reload} />}
      columnWrapperStyle={styles.line}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  line: { gap: CARD_GAP },
  content: { flexGrow: 1, paddingHorizontal: PAGE_MARGIN, paddingVertical: 16, gap: isTablet ? 20 : 12 },
  footer: { minHeight: 48 },
});
