import { Fragment, memo, type ReactNode, useMemo } from 'react';
import { Pressable, type PressableProps, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { placeOf } from 'src/components/grid/CellPlane';
import { commonStyles } from 'src/components/theme/commonStyles';
import { useIsLive } from 'src/services/time/useIsLive';
import { type CellLayout, CellType, type GridCell } from '../model/gridCells';
import { useCellSelectionContext } from './CellSelection';
import type { GridConfig } from './gridConfig';
import { useKeyboardHold } from './useKeyboardHold';

export type RenderContent = (rowIndex: number, selected: boolean, live: boolean, cell: GridCell) => ReactNode;

export interface CellProps {
  config: GridConfig;
  item: GridCell;
  layout: CellLayout;
  renderContent: RenderContent;
  /** For a cell that may begin left of what is visible: its text then stays in view. */
  x?: SharedValue<number>;
  selected?: boolean;
  onPress?: (item: GridCell) => void;
  onReveal?: (layout: CellLayout) => void;
  /** On televisions. */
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
  const { surroundings: x, key, noteFocus } = useKeyboardHold(item.id, xAtEdge);
  const live = useIsLive(item.startTime, item.endTime);
  const content = useMemo(
    () => renderContent(item.rowIndex, selected, live, item),
    [renderContent, item, selected, live],
  );
  const isWholeRow = item.type === CellType.Loading || item.type === CellType.NoData;
  const style = {
    ...placeOf({ ...layout, height: config.rowHeight }),
    justifyContent: 'center',
    // Only text that is moved could leave its cell.
    overflow: x ? 'hidden' : undefined,
    // The gap to the next cell. What lies behind is the bar that stands for cells still to come.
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

/** Room for the first letters of a title. A cell of which less is left takes its title along out of view. */
const LEAST_WIDTH = 48;

/** A padding also narrows the content, so that a long title ends with "…". Merely moved, it would be cut at the cell's end. */
function InView({ x, start, width, children }: InViewProps) {
  const farthest = Math.max(width - LEAST_WIDTH, 0);
  const visible = useAnimatedStyle(() => ({ paddingLeft: Math.min(Math.max(x.value - start, 0), farthest) }));
  return <Animated.View style={[commonStyles.flex, visible]}>{children}</Animated.View>;
}

/** A programme, or the time between two. Only programmes can be selected. */
export const NormalCell = memo(function NormalCell({ onPress, ...props }: CellProps) {
  const { selectedCell } = useCellSelectionContext();
  const isProgram = props.item.type === CellType.Program;
  return <Cell {...props} selected={selectedCell?.id === props.item.id} onPress={isProgram ? onPress : undefined} />;
});

/** A whole row, such as one whose programmes are on their way. */
export const FloatingCell = memo(Cell);
