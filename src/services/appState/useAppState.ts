import { useEffect, useState } from 'react';
import { appState as systemAppState } from 'src/platform/appState';

/** The app's state and the one before it, "unknown" until it has changed. */
export function useAppState() {
  const [states, setStates] = useState({ appState: 'unknown', prevAppState: 'unknown' });
  useEffect(
    () => systemAppState.subscribe((appState) => setStates((last) => ({ appState, prevAppState: last.appState }))),
    [],
  );
  return states;
}
