import { type ReactNode, useEffect, useState } from 'react';
import type { Persistor } from 'src/store/persistence/createPersistor';

interface Props {
  persistor: Persistor;
  children: ReactNode;
}

/**
 * Renders nothing until the last run's state is restored. Before that, the store contains no session, so a signed-in
 * user would see the screens for new users.
 */
export function PersistenceGate({ persistor, children }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    let isMounted = true;
    persistor.restored.then(() => isMounted && setIsOpen(true));
    return () => {
      isMounted = false;
    };
  }, [persistor]);
  return isOpen ? children : null;
}
