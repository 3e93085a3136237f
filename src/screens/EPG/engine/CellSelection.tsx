import { createContext, type ReactNode, type RefObject, useContext, useMemo, useRef, useState } from 'react';
import type { GridCell } from '../model/gridCells';

interface CellSelection {
  selectedCell?: GridCell;
  setSelectedCell: (cell: GridCell) => void;
  /** The selected cell as a ref, from which callbacks always read the current value. */
  selectedCellRef: RefObject<GridCell | undefined>;
}

export const CellSelectionContext = createContext<CellSelection>({
  setSelectedCell() {},
  selectedCellRef: { current: undefined },
});

export const useCellSelectionContext = () => useContext(CellSelectionContext);

/** Gives each grid its own selected cell. */
export function CellSelectionProvider({ children }: { children: ReactNode }) {
  const [selectedCell, select] = useState<GridCell>();
  const selectedCellRef = useRef(selectedCell);
  const selection = useMemo(() => {
    const setSelectedCell = (cell: GridCell) => {
      selectedCellRef.current = cell;
      select(cell);
    };
    return { selectedCell, setSelectedCell, selectedCellRef };
  }, [selectedCell]);
  return <CellSelectionContext value={selection}>{children}</CellSelectionContext>;
}
