import { createContext, useContext, useEffect } from 'react';
import { useScreenReader } from 'src/platform/assistance';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';

/** Something that a tile offers in addition to its own press. */
export interface TileAction {
  label: string;
  run: () => void;
}

type ChangeActions = (change: (actions: readonly TileAction[]) => readonly TileAction[]) => void;

export const TileActionsContext = createContext<ChangeActions>(() => {});

/**
 * To a screen reader a tile is a single element, and it can't reach the buttons within. This hook offers what a button
 * does as an accessibility action of the tile. Without `run` nothing is offered.
 */
export function useTileAction(label: string, run: (() => void) | undefined) {
  const changeActions = useContext(TileActionsContext);
  const isOffered = useScreenReader() && !!run;
  const runLatest = useLatestFunction(() => run?.());
  useEffect(() => {
    if (!isOffered) return;
    const action = { label, run: runLatest };
    changeActions((actions) => [...actions, action]);
    return () => changeActions((actions) => actions.filter((other) => other !== action));
  }, [changeActions, isOffered, label]);
}
