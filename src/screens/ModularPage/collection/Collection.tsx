import { useEffect, useMemo, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { BackgroundIndex } from 'src/components/backgrounds/BackgroundIndex';
import { belowHeader } from 'src/components/header/belowHeader';
import { EmptyListView } from 'src/components/loading/EmptyListView';
import { LoadFailure } from 'src/components/loading/LoadFailure';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { RefreshControl } from 'src/components/loading/RefreshControl';
import { SkeletonLoading } from 'src/components/loading/SkeletonLoading';
import { ChannelRibbon } from 'src/components/rows/channels/ChannelRibbon';
import { RibbonItem } from 'src/components/rows/ribbon/RibbonItem';
import { useRemovalBanner } from 'src/components/rows/useRemovalBanner';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { PAGE_MARGIN } from 'src/components/theme/pageMargin';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import type { TileItem } from 'src/components/tiles/content/tileItem';
import { isPoster } from 'src/config/createModuleStyles';
import { isChannelDataSource, isChannelsCatchupDataSource } from 'src/config/dataSourceKinds';
import type { CardGeometry, DataSource } from 'src/config/types';
import { DATASOURCE_REQUEST_METHODS_3 } from 'src/environments/dataSourceMethods';
import { usePageWidth } from 'src/platform/pageWidth';
import { RecyclingGrid } from 'src/platform/recyclingGrid';
import type { ContentMetadata } from 'src/services/content/types';
import type { ScreenNavigation } from '../../screenProps';
import { CatchupChannel } from './CatchupChannel';
import { cardInColumn, gridColumns } from './gridSizes';
import { useCollectionDataManager } from './useCollectionDataManager';
import { useCollectionPress } from './useCollectionPress';
import { useReloadOnReconnection } from './useReloadOnReconnection';

interface CollectionProps {
  navigation: ScreenNavigation;
  datasource: DataSource;
  /** The id of the grid's module, if the grid is part of a page. */
  moduleId?: string;
  /** The title of the page that contains the grid, or of the collection if the grid fills the screen. */
  title?: string;
  totalItems?: number;
  searchTerm?: string;
  moduleStyle?: Partial<CardGeometry>;
  template?: string;
  hideContentMarker?: boolean;
  onDataRetrieved?: (moduleId: string, count: number) => void;
}

/** Shows a whole list as a grid, and loads more items while the user scrolls. */
export function Collection({
  navigation,
  datasource,
  moduleId,
  title,
  totalItems,
  searchTerm,
  moduleStyle,
  template,
  hideContentMarker = false,
  onDataRetrieved,
}: CollectionProps) {
  const { phase, items, total, refresh, send } = useCollectionDataManager({
    datasource,
    template,
    searchTerm,
    totalItems,
  });
  const isCatchupList = isChannelsCatchupDataSource(datasource);
  const isChannelList = isChannelDataSource(datasource);
  const isContinueWatching = datasource.request?.method === DATASOURCE_REQUEST_METHODS_3.CONTINUE_WATCHING;
  const entries = (isCatchupList ? items.filter((item) => (item as ContentMetadata).catchup) : items) as TileItem[];

  const pageStyle = usePageStyleFromTitle();
  const { playChannel, openChannel, openDetails, loginDialog } = useCollectionPress(navigation, title);
  const removal = useRemovalBanner(pageStyle, isContinueWatching ? refresh : undefined);
  const isConnected = useReloadOnReconnection(refresh);
  useEffect(() => {
    if (moduleId && phase === 'ready') onDataRetrieved?.(moduleId, total);
  }, [moduleId, onDataRetrieved, phase, total]);

  const isOnPage = !!moduleId;
  const { columns, columnWidth } = gridColumns({ pageWidth: usePageWidth(), datasource, template });
  // The list of catch-up channels ignores the configured width: its cards are as wide as their columns.
  // Memoized, because another object would render all tiles again whenever a page arrives.
  const card = useMemo(
    () => cardInColumn(isCatchupList ? { ...moduleStyle, width: undefined } : moduleStyle, columnWidth),
    [isCatchupList, moduleStyle, columnWidth],
  );
  const { onListLayout, onCardLayout } = useItemsPerScreen(columns, (itemsToLoad) =>
    send({ type: 'measured', itemsToLoad }),
  );

  const renderCard = (item: TileItem, index: number) => {
    const shared = {
      testID: `${APPIUM_KEYS.COLLECTION.CARD_COLLECTION}${index}`,
      moduleStyle: card,
      pageStyle,
      onLayout: index === 0 ? onCardLayout : undefined,
    };
    const channel = item as ContentMetadata;
    if (isCatchupList) {
      return (
        <CatchupChannel {...shared} item={channel} backgroundColor={pageStyle.foregroundColor} onPress={openChannel} />
      );
    }
    if (isChannelList) return <ChannelRibbon {...shared} item={channel} isCollection onPress={playChannel} />;
    return (
      <RibbonItem
        {...shared}
        {...removal}
        item={item}
        index={index}
        isCollection
        template={template}
        hideContentMarker={hideContentMarker}
        isContinueWatching={isContinueWatching}
        onPress={openDetails}
      />
    );
  };

  const skeleton = (
    <SkeletonLoading
      animationType={isPoster(template) ? 'COLLECTION_PORTRAIT' : 'COLLECTION'}
      customBackgroundColor={pageStyle.backgroundColor}
    />
  );
  const retry = () => send({ type: 'retried' });

  let content = (
    <RecyclingGrid
      {...belowHeader}
      data={entries}
      numColumns={columns}
      isNested={isOnPage}
      keyExtractor={(item, index) => `${item.id}${item.title}_${index}`}
      renderItem={({ item, index }) => (
        <View style={[styles.cell, { width: columnWidth }]}>{renderCard(item, index)}</View>
      )}
      ListHeaderComponent={isOnPage ? undefined : <BackgroundIndex extraStyle={styles.background} />}
      ListFooterComponent={
        <View style={styles.footer}>
          {phase === 'loadingMore' && <LoadingCircle size={32} />}
          {phase === 'failed' && <LoadFailure onRetry={retry} />}
        </View>
      }
      onEndReached={() => send({ type: 'endReached' })}
      onEndReachedThreshold={0.3}
      onLayout={onListLayout}
      refreshControl={<RefreshControl refreshing={false} onRefresh={() => refresh()} />}
      contentContainerStyle={isOnPage ? undefined : styles.content}
    />
  );
  if (entries.length === 0) {
    if (phase === 'ready') content = <EmptyListView />;
    else if (phase !== 'failed') content = skeleton;
    // On a page with other rows, the footer of the empty grid shows the error, on the left as for those rows.
    else if (!isOnPage) content = <LoadFailure onRetry={retry} fillsPage />;
  }
  return (
    <View style={[styles.page, isOnPage && styles.onPage, { backgroundColor: pageStyle.backgroundColor }]}>
      {isConnected ? content : skeleton}
      {loginDialog}
    </View>
  );
}

/** Calculates how many cards fill the screen, as soon as the list and its first card have a layout. */
function useItemsPerScreen(columns: number, onMeasured: (itemCount: number) => void) {
  const [heights] = useState<{ list?: number; card?: number }>({});
  const note = (part: 'list' | 'card') => (event: LayoutChangeEvent) => {
    if (heights.list && heights.card) return;
    heights[part] = event.nativeEvent.layout.height;
    if (heights.list && heights.card) onMeasured(Math.ceil(heights.list / heights.card) * columns);
  };
  return { onListLayout: note('list'), onCardLayout: note('card') };
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  background: { position: 'absolute', left: -PAGE_MARGIN },
  // A list inside another list has no content container, so the view around it needs this padding.
  onPage: { paddingHorizontal: PAGE_MARGIN },
  content: { paddingTop: 50, paddingHorizontal: PAGE_MARGIN },
  cell: { alignItems: 'center' },
  // The content of the footer has page margins itself. Without this negative margin, they would be added to those of
  // the list.
  footer: { minHeight: 48, marginHorizontal: -PAGE_MARGIN },
});
