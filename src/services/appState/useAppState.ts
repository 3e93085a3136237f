import { useEffect, useState } from 'react';
import { appState as systemAppState } from 'src/platform/appState';

/** The app's current and previous state. Both are "unknown" until the state first changes. */
export function useAppState() {
  const [states, setStates] = useState({ appState: 'unknown', prevAppState: 'unknown' });
  useEffect(
    () => systemAppState.subscribe((appState) => setStates((last) => ({ appState, prevAppState: last.appState }))),
    [],
  );
  return states;
}
