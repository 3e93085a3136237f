import {
  type ReactElement,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { FlatList, type ListRenderItem, type StyleProp, View, type ViewStyle } from 'react-native';
import type { TileItem } from 'src/components/tiles/content/tileItem';
import type { AppModuleConfig } from 'src/config/types';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { RecyclingList } from 'src/platform/recyclingList';
import type { RecyclingListHandle } from 'src/platform/recyclingList/types';
import { isTablet } from 'src/platform/screen/scaling';
import { snapToItems } from 'src/platform/snapping';
import type { ContentMetadata } from 'src/services/content/types';
import { calculateSnapOffsets, snapInterval } from './calculateSnapOffsets';
import { RibbonItem, type TileOptions } from './RibbonItem';
import { ribbonStyles } from './ribbonStyles';

export interface RibbonProps extends TileOptions {
  ref?: Ref<RecyclingListHandle>;
  items?: readonly TileItem[];
  /** Passed to `onPress`. */
  module?: AppModuleConfig;
  template?: string;
  onPress?: (item: TileItem, module: AppModuleConfig | undefined, index: number) => void;
  initialScrollIndex?: number;
  testIDPrefix?: string;
  bounces?: boolean;
  /** Part of the tiles' React keys. */
  stripeId?: string;
  onEndReached?: () => void;
  /** How far from the end `onEndReached` is called, in multiples of the row's visible length. */
  onEndReachedThreshold?: number;
  ListFooterComponent?: ReactElement | null;
  /** Scrolls a pressed tile to the start of the row. */
  shouldScrollOnPress?: boolean;
  listContainerStyle?: StyleProp<ViewStyle>;
  selectedItemId?: string;
  /**
   * Only for the row in the mini guide: the index of the selected channel. While the guide is closed, the user can
   * change the channel by a swipe over the picture, and the row scrolls along.
   */
  currentItemIndexFromMiniEPG?: number;
  miniEPGIsUp?: boolean;
  /** Uses a list with a fixed distance between the tiles, which can scroll to any tile at once. */
  forceFlatlist?: boolean;
  /** Called with the scroll offset when the row has stopped scrolling. Needs `forceFlatlist`. */
  onRest?: (offset: number) => void;
  /** Called with the indexes of the visible tiles when they change. Only for rows of channels. */
  onVisible?: (first: number, last: number) => void;
}

const FIRST_TILES = isTablet ? 8 : 4;
/**
 * A row that opens at a later tile than this doesn't render the tiles before it. This many tiles are always wider than
 * the screen. `FlatList` needs that: it renders the tiles before the first one only after the row has scrolled.
 */
const MAX_TILES_BEFORE = 2 * FIRST_TILES;

const idOf = ({ id, series_id, channel_id }: ContentMetadata) => id || series_id || channel_id || 'noId';

/** A row of tiles that scrolls sideways and stops at the start of a tile. */
export function Ribbon({
  ref,
  items = [],
  module,
  template,
  onPress,
  initialScrollIndex = 0,
  testIDPrefix = 'card_',
  bounces = false,
  stripeId = '',
  onEndReached,
  onEndReachedThreshold,
  ListFooterComponent,
  shouldScrollOnPress = false,
  listContainerStyle,
  selectedItemId,
  currentItemIndexFromMiniEPG = -1,
  miniEPGIsUp = false,
  forceFlatlist = false,
  onRest,
  onVisible,
  ...tile
}: RibbonProps) {
  const { moduleStyle, isTopTen } = tile;
  const list = useRef<RecyclingListHandle>(null);
  useImperativeHandle(ref, () => ({ scrollToIndex: (target) => list.current?.scrollToIndex(target) }), []);
  const startIndex = currentItemIndexFromMiniEPG >= 0 ? currentItemIndexFromMiniEPG : initialScrollIndex;
  const firstIndex = startIndex < items.length ? startIndex : 0;
  const isFar = firstIndex > MAX_TILES_BEFORE;
  // Unset as soon as the row has scrolled there. With this index, a list in a browser stays blank after a jump to its
  // beginning.
  const [opensAt, setOpensAt] = useState(isFar ? firstIndex : undefined);
  const width = useRef(0);

  useEffect(() => {
    const index = currentItemIndexFromMiniEPG;
    if (index >= 0 && index < items.length && !miniEPGIsUp) list.current?.scrollToIndex({ index, animated: false });
  }, [currentItemIndexFromMiniEPG, miniEPGIsUp, items]);

  const press = useCallback(
    (item: TileItem, index: number) => {
      if (shouldScrollOnPress) list.current?.scrollToIndex({ index, animated: false });
      onPress?.(item, module, index);
    },
    [shouldScrollOnPress, onPress, module],
  );

  // `FlatList` doesn't accept another function later.
  const onViewableItemsChanged = useStableCallback(
    ({ viewableItems }: { viewableItems: { index: number | null }[] }) => {
      const [first, last] = [viewableItems[0]?.index, viewableItems.at(-1)?.index];
      if (typeof first === 'number' && typeof last === 'number') onVisible?.(first, last);
    },
  );

  const marginRight = moduleStyle?.marginRight;
  const snapToOffsets = useMemo(
    () => calculateSnapOffsets(items, moduleStyle, isTopTen),
    [items, moduleStyle, isTopTen],
  );
  const shared = {
    data: items,
    keyExtractor: (item: TileItem, index: number) => `${stripeId} ${idOf(item as ContentMetadata)}${index}`,
    renderItem: ({ item, index }: { item: TileItem; index: number }) => (
      <RibbonItem
        {...tile}
        item={item}
        index={index}
        template={template}
        isSelected={!!selectedItemId && item.id === selectedItemId}
        onPress={press}
        testID={`${testIDPrefix}${index}`}
      />
    ),
    ItemSeparatorComponent: useCallback(() => <View style={{ width: marginRight }} />, [marginRight]),
    ListFooterComponent,
    bounces,
    onEndReached,
    onEndReachedThreshold,
  };

  const isNowNext = !!(items[0] as ContentMetadata | undefined)?.next;
  if (!isNowNext && !forceFlatlist) {
    return (
      <RecyclingList<TileItem>
        {...shared}
        ref={list}
        snapToOffsets={snapToOffsets}
        estimatedItemSize={moduleStyle?.width ?? 130}
        initialScrollIndex={firstIndex}
        contentContainerStyle={ribbonStyles.container}
      />
    );
  }
  const interval = snapInterval(moduleStyle);
  return (
    <FlatList<TileItem>
      {...shared}
      {...snapToItems({ offsets: snapToOffsets, contentStyle: [ribbonStyles.container, listContainerStyle] })}
      ref={list as Ref<FlatList<TileItem>>}
      renderItem={shared.renderItem as ListRenderItem<TileItem>}
      onViewableItemsChanged={onViewableItemsChanged}
      horizontal
      getItemLayout={(_, index) => ({ index, length: interval, offset: index * interval })}
      onLayout={({ nativeEvent: { layout } }) => {
        // The height also changes while the user scrolls, because channels have less text until their programmes load.
        if (items.length === 0 || layout.width === width.current) return;
        width.current = layout.width;
        if (firstIndex > 0) list.current?.scrollToIndex({ index: firstIndex, animated: !isFar });
      }}
      initialScrollIndex={opensAt}
      onScroll={() => setOpensAt(undefined)}
      onMomentumScrollEnd={onRest && (({ nativeEvent }) => onRest(nativeEvent.contentOffset.x))}
      initialNumToRender={FIRST_TILES + (isFar ? 0 : firstIndex)}
      maxToRenderPerBatch={6}
      nestedScrollEnabled
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
    />
  );
}
