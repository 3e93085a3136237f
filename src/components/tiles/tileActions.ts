import { createContext, useContext, useEffect } from 'react';
import { useScreenReader } from 'src/platform/accessibility';
import { useStableCallback } from 'src/platform/react/useStableCallback';

/** What a button on a tile does, for users who can't reach that button with their screen reader. */
export interface TileAction {
  label: string;
  run: () => void;
}

type ChangeActions = (change: (actions: readonly TileAction[]) => readonly TileAction[]) => void;

export const TileActionsContext = createContext<ChangeActions>(() => {});

/**
 * For a screen reader, a tile is a single element, so a button on the tile can't be reached. This hook gives the tile
 * an accessibility action that does the same as the button. If `run` is undefined, there is no such action. Returns the
 * props with which VoiceOver leaves out the button. TalkBack finds it, and may use either.
 */
export function useTileAction(label: string, run: (() => void) | undefined) {
  const changeActions = useContext(TileActionsContext);
  const isOffered = useScreenReader() && !!run;
  const runLatest = useStableCallback(() => run?.());
  useEffect(() => {
    if (!isOffered) return;
    const action = { label, run: runLatest };
    changeActions((actions) => [...actions, action]);
    return () => changeActions((actions) => actions.filter((other) => other !== action));
  }, [changeActions, isOffered, label]);
  return { accessibilityElementsHidden: isOffered };
}
