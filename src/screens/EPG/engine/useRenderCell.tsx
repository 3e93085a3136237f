import { type ReactNode, useCallback, useMemo } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import { type CellLayout, CellType, type GridCell, type GuideProgram } from '../model/gridCells';
import { useCellSelectionContext } from './CellSelection';
import type { DataRequester } from './DataRequester';
import { FloatingCell, NormalCell, type RenderContent } from './GridCells';
import type { GridConfig } from './gridConfig';

type RenderPlain = (rowIndex: number, selected: boolean, live: boolean) => ReactNode;

interface RenderOptions {
  config: GridConfig;
  x: SharedValue<number>;
  requester: DataRequester;
  onProgramSelected?: (program: GuideProgram) => void;
  renderProgramCell: (program: GuideProgram, rowIndex: number, selected: boolean, live: boolean) => ReactNode;
  renderMissingDataCell: RenderPlain;
  renderLoadingRow: RenderPlain;
  renderNoDataRow: RenderPlain;
}

/** The component of each kind of cell, filled with what the screen draws in it. */
export function useRenderCell(options: RenderOptions) {
  const { config, x, requester, onProgramSelected, renderProgramCell } = options;
  const { renderMissingDataCell, renderLoadingRow, renderNoDataRow } = options;
  const { setSelectedCell } = useCellSelectionContext();

  const renderProgram: RenderContent = useCallback(
    (rowIndex, selected, live, { program }) => program && renderProgramCell(program, rowIndex, selected, live),
    [renderProgramCell],
  );
  const onSelect = useMemo(() => {
    if (!onProgramSelected) return undefined;
    return (cell: GridCell) => {
      if (cell.program) onProgramSelected(cell.program);
      setSelectedCell(cell);
      requester.resetIdleTimer();
    };
  }, [onProgramSelected, setSelectedCell, requester]);

  return useCallback(
    (item: GridCell, layout: CellLayout, isAtEdge: boolean) => {
      const cell = { config, item, layout };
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
    [config, x, renderLoadingRow, renderNoDataRow, renderMissingDataCell, renderProgram, onSelect],
  );
}
