import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useStableCallback } from '../react/useStableCallback';
import type { RecyclingGridProps } from './types';

/**
 * A grid inside another list, which does the scrolling. All cells stay mounted, but the browser only draws those near
 * the screen. The others remain reachable for the keyboard, for screen readers and for the browser's search.
 *
 * `FlatList` can't do this in a browser: it measures its position in the outer list too late, and wrongly if the page is
 * scrolled. It then stops reporting its end, or leaves the screen blank.
 */
export function NestedGrid<Item>({
  data,
  numColumns,
  renderItem,
  keyExtractor,
  ListFooterComponent,
  onEndReached,
  onEndReachedThreshold,
  onLayout,
}: RecyclingGridProps<Item>) {
  const [cellHeight, setCellHeight] = useState<number>();
  const end = useRef<View>(null);
  const reachEnd = useStableCallback(onEndReached);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new observer reports its first result even if nothing moves. With new data, the end may still be on the screen.
  useEffect(() => {
    const observer = new IntersectionObserver((entries) => {
      // A busy page gets several results at once, the newest one last.
      if (entries.at(-1)?.isIntersecting) reachEnd();
    });
    observer.observe(end.current as unknown as HTMLElement);
    return () => observer.disconnect();
  }, [data, reachEnd]);

  const cellStyle = cellHeight ? drawnNearScreen(cellHeight) : undefined;
  return (
    <View onLayout={onLayout}>
      <View style={{ display: 'grid', gridTemplateColumns: `repeat(${numColumns}, 1fr)` } as unknown as ViewStyle}>
        {data.map((item, index) => (
          <View
            key={keyExtractor(item, index)}
            onLayout={index === 0 ? ({ nativeEvent }) => setCellHeight(nativeEvent.layout.height) : undefined}
            style={cellStyle}
          >
            {renderItem({ item, index })}
          </View>
        ))}
      </View>
      {ListFooterComponent}
      <View ref={end} style={[styles.end, { height: `${onEndReachedThreshold * 100}vh` } as unknown as ViewStyle]} />
    </View>
  );
}

/** With these styles, the browser leaves out a cell that is far from the screen, and reserves its last height. */
const drawnNearScreen = (height: number) =>
  ({
    contentVisibility: 'auto',
    containIntrinsicHeight: `auto ${height}px`,
    // Room for the outline of a focused card, because the browser cuts off what lies outside such a cell.
    overflowClipMargin: 4,
  }) as unknown as ViewStyle;

const styles = StyleSheet.create({
  // The last part of the grid. While some of it is on the screen, the end counts as reached.
  end: { position: 'absolute', bottom: 0, width: 1, pointerEvents: 'none' },
});
