import { type ReactNode, useCallback, useMemo } from 'react';
import { tvRemote } from 'src/platform/tvRemote';
import type { GridScroll } from '../grid/useGridScroll';
import { type CellLayout, CellType, type GridCell, type GuideProgram } from '../model/gridCells';
import { useCellSelectionContext } from './CellSelection';
import type { DataRequester } from './DataRequester';
import { FloatingCell, NormalCell, type RenderContent } from './GridCells';
import type { GridConfig } from './gridConfig';
import { TvCell } from './TvCell';

interface RenderOptions {
  config: GridConfig;
  scroll: GridScroll;
  requester: DataRequester;
  onProgramSelected?: (program: GuideProgram) => void;
  onProgramPressTV?: (program: GuideProgram) => void;
  /** The id of the cell that should get the focus first on a television. */
  preferredId?: string;
  renderProgramCell: (program: GuideProgram, rowIndex: number, selected: boolean, live: boolean) => ReactNode;
  renderMissingDataCell: RenderContent;
  renderLoadingRow: RenderContent;
  renderNoDataRow: RenderContent;
}

/** Returns the function that renders a cell: the component for its type, with the content that the screen provides. */
export function useRenderCell(options: RenderOptions) {
  const { config, scroll, requester, onProgramSelected, onProgramPressTV, preferredId, renderProgramCell } = options;
  const { x, width, reveal } = scroll;
  const { renderMissingDataCell, renderLoadingRow, renderNoDataRow } = options;
  const { setSelectedCell } = useCellSelectionContext();

  const renderProgram: RenderContent = useCallback(
    (rowIndex, selected, live, { program }) => program && renderProgramCell(program, rowIndex, selected, live),
    [renderProgramCell],
  );
  const onSelect = useMemo(() => {
    if (!onProgramSelected && !tvRemote.isTv) return undefined;
    return (cell: GridCell) => {
      if (cell.program) onProgramSelected?.(cell.program);
      setSelectedCell(cell);
      requester.resetIdleTimer();
    };
  }, [onProgramSelected, setSelectedCell, requester]);

  const onPressTV = useCallback(({ program }: GridCell) => program && onProgramPressTV?.(program), [onProgramPressTV]);

  return useCallback(
    (item: GridCell, layout: CellLayout, isAtEdge: boolean) => {
      const cell = { config, item, layout, onReveal: reveal };
      if (tvRemote.isTv && onSelect) {
        const contents = {
          [CellType.Loading]: renderLoadingRow,
          [CellType.NoData]: renderNoDataRow,
          [CellType.MissingData]: renderMissingDataCell,
          [CellType.Program]: renderProgram,
        };
        const focus = { onSelect, onPress: onPressTV, isPreferred: item.id === preferredId, viewWidth: width };
        return <TvCell {...cell} {...focus} x={x} renderContent={contents[layout.type]} />;
      }
      switch (layout.type) {
        case CellType.Loading:
          return <FloatingCell {...cell} x={x} renderContent={renderLoadingRow} />;
        case CellType.NoData:
          return <FloatingCell {...cell} x={x} renderContent={renderNoDataRow} />;
        case CellType.MissingData:
          return <NormalCell {...cell} x={isAtEdge ? x : undefined} renderContent={renderMissingDataCell} />;
        case CellType.Program:
          return <NormalCell {...cell} x={isAtEdge ? x : undefined} renderContent={renderProgram} onPress={onSelect} />;
      }
    },
    [
      config,
      x,
      width,
      reveal,
      renderLoadingRow,
      renderNoDataRow,
      renderMissingDataCell,
      renderProgram,
      onSelect,
      onPressTV,
      preferredId,
    ],
  );
}
