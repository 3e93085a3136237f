import { useEffect, useState, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import { useDeeplink } from 'src/components/deeplinks/useDeeplink';
import { useReachability } from 'src/platform/reachability';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import type { ClientStore } from 'src/store/core/store';
import { useTracking } from 'src/tracking/context/useTracking';
import { useNewRelicBase } from 'src/tracking/monitoring/useNewRelicBase';
import { createBootstrap } from './createBootstrap';
import { createCommandPerformer } from './performBootstrapCommand';
import type { BootstrapOptions } from './types';

/** Runs the start-up for as long as its screen is shown. */
export function useBootstrap(options: BootstrapOptions) {
  const store = useStore() as ClientStore;
  const track = useTracking();
  const { isConnected } = useReachability();
  const { handleInitialDeeplink } = useDeeplink();
  const monitoring = useNewRelicBase();
  const getErrorAttributes = useStableCallback(() => monitoring.newRelicBase);

  const [machine] = useState(() =>
    createBootstrap({
      store,
      options,
      perform: createCommandPerformer({
        store,
        track,
        handleInitialDeeplink,
        getErrorAttributes,
      }),
    }),
  );

  const start = useStableCallback(() => machine.start(isConnected));
  useEffect(() => start(), []);
  useEffect(() => machine.send({ type: 'connectionChanged', isOnline: isConnected }), [machine, isConnected]);

  return { state: useSyncExternalStore(machine.subscribe, machine.getState), send: machine.send };
}
