import { Fragment, memo, type ReactNode, useMemo } from 'react';
import { Pressable, type PressableProps, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { commonStyles } from 'src/components/theme/commonStyles';
import { useIsLive } from 'src/services/time/useIsLive';
import { placeOf } from '../grid/VirtualizedGrid';
import { type CellLayout, CellType, type GridCell } from '../model/gridCells';
import { useCellSelectionContext } from './CellSelection';
import type { GridConfig } from './gridConfig';
import { useKeepKeyboardFocus } from './useKeepKeyboardFocus';

export type RenderContent = (rowIndex: number, selected: boolean, live: boolean, cell: GridCell) => ReactNode;

export interface CellProps {
  config: GridConfig;
  item: GridCell;
  layout: CellLayout;
  renderContent: RenderContent;
  /**
   * The scroll position. Pass it if the cell can begin to the left of the visible part: its text then moves into the
   * visible part.
   */
  x?: SharedValue<number>;
  selected?: boolean;
  onPress?: (item: GridCell) => void;
  onReveal?: (layout: CellLayout) => void;
  /** Handles the focus on televisions. */
  focus?: Pick<PressableProps, 'onFocus' | 'onBlur' | 'hasTVPreferredFocus'>;
}

export function Cell({
  config,
  item,
  layout,
  renderContent,
  x: xAtEdge,
  selected = false,
  onPress,
  onReveal,
  focus,
}: CellProps) {
  const { wrapper: x, key, noteFocus } = useKeepKeyboardFocus(item.id, xAtEdge);
  const live = useIsLive(item.startTime, item.endTime);
  const content = useMemo(
    () => renderContent(item.rowIndex, selected, live, item),
    [renderContent, item, selected, live],
  );
  const isWholeRow = item.type === CellType.Loading || item.type === CellType.NoData;
  const style = {
    ...placeOf({ ...layout, height: config.rowHeight }),
    justifyContent: 'center',
    // Cuts off content that is wider than the visible part of its cell. Only cells with `x` need this, because only
    // their content moves into the visible part.
    overflow: x ? 'hidden' : undefined,
    // The gap to the next cell is a border. If the cell were narrower instead, the gap would show the row behind the
    // cells, which has the same colour as they do.
    borderRightWidth: isWholeRow ? 0 : config.padding,
    borderRightColor: config.paddingColor,
  } as const;
  const shown = x ? (
    <InView key={key} x={x} start={layout.x} width={layout.width}>
      {content}
    </InView>
  ) : (
    <Fragment key={key}>{content}</Fragment>
  );
  if (!onPress)
    return (
      <View
        style={style}
        onFocus={() => {
          noteFocus(true);
          onReveal?.(layout);
        }}
        onBlur={() => noteFocus(false)}
      >
        {shown}
      </View>
    );
  return (
    <Pressable {...focus} style={style} onPress={() => onPress(item)}>
      {shown}
    </Pressable>
  );
}

interface InViewProps {
  x: SharedValue<number>;
  start: number;
  width: number;
  children: ReactNode;
}

/** With less room than this, a title would only show a letter or two. */
const MIN_TEXT_ROOM = 56;
/** Longer than any title. */
const OUT_OF_VIEW = 1000;

/**
 * Keeps the content in the visible part of its cell. The margin also makes the content narrower, so that a long title
 * ends with "…". If the content were only moved, the end of the cell would cut it off.
 */
function InView({ x, start, width, children }: InViewProps) {
  const visible = useAnimatedStyle(() => {
    const hidden = Math.max(x.value - start, 0);
    // The margins stay 0 while the cell is out of view, so that scrolling doesn't lay it out again and again.
    if (hidden === 0 || hidden >= width) return { marginLeft: 0, marginRight: 0 };
    if (width - hidden >= MIN_TEXT_ROOM) return { marginLeft: hidden, marginRight: 0 };
    // The content grows on both sides, so that the text at its start is out of view. Its middle remains in the visible
    // part, because VoiceOver presses there.
    return { marginLeft: -OUT_OF_VIEW, marginRight: -OUT_OF_VIEW - hidden };
  });
  return <Animated.View style={[commonStyles.flex, visible]}>{children}</Animated.View>;
}

/** A programme, or the time between two programmes. Only programmes can be selected. */
export const NormalCell = memo(function NormalCell({ onPress, ...props }: CellProps) {
  const { selectedCell } = useCellSelectionContext();
  const isProgram = props.item.type === CellType.Program;
  return <Cell {...props} selected={selectedCell?.id === props.item.id} onPress={isProgram ? onPress : undefined} />;
});

/** A cell that fills its whole row, because the programmes are loading or there are none. */
export const FloatingCell = memo(Cell);
