import { type ReactNode, useRef, useState, useSyncExternalStore } from 'react';
import { FlatList, View, type ViewToken } from 'react-native';
import { createEmitter } from '../createEmitter';
import type { RecyclingGridProps } from './types';

/**
 * The length of the rendered part of the list, as a multiple of the visible length. It is so large that all cells are
 * rendered. Otherwise the outer list would remove the rows below the grid whenever the grid's last cells are missing.
 */
const ALL = 10_000;
/** Cells have content if they are at most this many lines of the grid away from the screen. That is about two screens. */
const LINES_AROUND = 8;

/**
 * A grid inside another list, which does the scrolling. The grid uses React Native's own list, because only that list
 * learns from the outer one which part of the grid is on the screen. Any other list would treat the whole grid as
 * visible. It would always seem to be at its end, and load more until the whole collection is there.
 */
export function NestedGrid<Item>({ renderItem, ...grid }: RecyclingGridProps<Item>) {
  const [visible] = useState(createVisibleCells);
  const around = LINES_AROUND * grid.numColumns;
  return (
    // `FlatList` can't change its number of columns, so another number mounts a new list.
    <FlatList<Item>
      key={grid.numColumns}
      {...grid}
      renderItem={(cell) => (
        <Cell subscribe={visible.subscribe} isNear={() => visible.isWithin(cell.index, around)}>
          {renderItem(cell)}
        </Cell>
      )}
      viewabilityConfig={anyPixel}
      onViewableItemsChanged={visible.onChange}
      initialNumToRender={24}
      windowSize={ALL}
    />
  );
}

const anyPixel = { viewAreaCoveragePercentThreshold: 0, minimumViewTime: 0 };

function createVisibleCells() {
  const changes = createEmitter<void>();
  let first = 0;
  let last = 0;
  return {
    subscribe: changes.subscribe,
    /** Also true for the grid's first cells, because a page can jump back to its top. */
    isWithin: (index: number, around: number) => index < around || (index >= first - around && index <= last + around),
    onChange({ viewableItems }: { viewableItems: ViewToken[] }) {
      first = viewableItems[0]?.index ?? first;
      last = viewableItems.at(-1)?.index ?? last;
      changes.emit();
    },
  };
}

interface CellProps {
  subscribe: (listener: () => void) => () => void;
  isNear: () => boolean;
  children: ReactNode;
}

/** Far from the screen, a cell only keeps its size. Hundreds of pictures would take up too much memory. */
function Cell({ subscribe, isNear, children }: CellProps) {
  const isDrawn = useSyncExternalStore(subscribe, isNear);
  const size = useRef<{ width: number; height: number }>(undefined);
  if (!isDrawn && size.current) return <View style={size.current} />;
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => {
        size.current = { width: layout.width, height: layout.height };
      }}
    >
      {children}
    </View>
  );
}
