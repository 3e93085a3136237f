import { createContext, useContext, useEffect } from 'react';
import { useScreenReader } from 'src/platform/assistance';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';

/** What a tile offers beside its own press. */
export interface TileAction {
  label: string;
  run: () => void;
}

type ChangeActions = (change: (actions: readonly TileAction[]) => readonly TileAction[]) => void;

export const TileActionsContext = createContext<ChangeActions>(() => {});

/**
 * A tile is one element to a screen reader, which finds no button within it. So the tile offers what the button does as
 * an action of its own. Without `run` there is nothing to offer.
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
