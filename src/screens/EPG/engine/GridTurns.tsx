import { createContext, type ReactNode, useContext, useEffect, useMemo, useRef, useState } from 'react';
import type { AccessibilityActionEvent, PressableProps, View } from 'react-native';
import { pagesOf, turnActions } from 'src/components/turning/turnActions';
import { moveReaderFocus } from 'src/platform/accessibility';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { i18n } from 'src/services/locale/translationSetup';
import { useTranslate } from 'src/services/locale/useTranslate';
import type { GridScroll } from '../grid/useGridScroll';
import type { CellLayout, GridCell } from '../model/gridCells';
import { cellAfterTurn, rowAfterTurn } from './turnTargets';

/** An element on which a screen reader stops: a cell of a channel or, without `cellId`, the channel itself. */
interface Stop {
  channelId?: string;
  cellId?: string;
}

interface GridTurns {
  actions: PressableProps['accessibilityActions'];
  turn: (from: Stop, pages: number) => void;
  /** The element that gets the screen reader's focus as soon as it is rendered. */
  next?: Stop;
  onReached: () => void;
}

/**
 * How long the element keeps being the next one after it has received the focus. At its new position, the grid renders
 * the cells at its left edge again, with other elements, and the focus would disappear with the old one.
 */
const SETTLE_MS = 1000;

const GridTurnsContext = createContext<GridTurns>({ actions: [], turn() {}, onReached() {} });

interface GridTurnsProviderProps {
  scroll: GridScroll;
  /** The height of a row, including the gap below it. */
  pitch: number;
  channels: readonly { id: string }[];
  data: readonly (readonly GridCell[])[];
  layouts: readonly (readonly CellLayout[])[];
  children: ReactNode;
}

/**
 * Lets a screen reader scroll the grid by actions of its elements: the channels turn up and down, the cells turn to
 * earlier and later times. The grid reuses its views for other cells, so the focus has to move along.
 */
export function GridTurnsProvider({ scroll, pitch, channels, data, layouts, children }: GridTurnsProviderProps) {
  const translate = useTranslate();
  const [next, setNext] = useState<Stop>();

  const turn = useStableCallback(({ channelId, cellId }: Stop, pages: number) => {
    const { width, height } = scroll.size.current;
    const row = channels.findIndex(({ id }) => id === channelId);
    if (cellId === undefined) {
      const nextRow = rowAfterTurn(row, pages * Math.floor(height / pitch), channels.length);
      scroll.scrollTo({ y: scroll.y.value + (nextRow - row) * pitch }, false);
      setNext({ channelId: channels[nextRow]?.id });
    } else {
      const from = scroll.x.value;
      const { x } = scroll.scrollTo({ x: from + pages * width }, false);
      const cell = data[row]?.[cellAfterTurn(layouts[row] ?? [], x, width)];
      // At the end of the day, the grid stays where it is, and so does the focus.
      setNext({ channelId, cellId: x === from ? cellId : cell?.id });
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: in another language, the actions have other labels.
  const actions = useMemo(() => turnActions(translate), [i18n.language]);
  const turns = useMemo(() => {
    const forget = () => setNext((current) => (current === next ? undefined : current));
    return { actions, turn, next, onReached: () => void setTimeout(forget, SETTLE_MS) };
  }, [actions, next]);
  return <GridTurnsContext value={turns}>{children}</GridTurnsContext>;
}

/** Returns the props with which an element of the grid offers the actions and takes the focus after one of them. */
export function useGridTurns(channelId?: string, cellId?: string) {
  const { actions, turn, next, onReached } = useContext(GridTurnsContext);
  const element = useRef<View>(null);
  const isNext = !!next && next.channelId === channelId && next.cellId === cellId;
  useEffect(() => {
    if (!isNext) return;
    moveReaderFocus(element.current);
    onReached();
  }, [isNext, onReached]);
  return {
    ref: element,
    accessibilityActions: actions,
    onAccessibilityAction: (event: AccessibilityActionEvent) => turn({ channelId, cellId }, pagesOf(event)),
  };
}
