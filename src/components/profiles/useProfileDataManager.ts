import { useState } from 'react';
import { useStore } from 'react-redux';
import type { ClientStore } from 'src/store/core/store';
import { useTracking } from 'src/tracking/context/useTracking';
import { createProfileOperations, type ProfileProgress } from './profileOperations';

/**
 * Returns the profile operations and the progress of those that the calling screen has started. The operations are the
 * same functions in every render, so effects can depend on them.
 */
export function useProfileDataManager() {
  const store = useStore() as ClientStore;
  const track = useTracking();
  const [progress, setProgress] = useState<ProfileProgress>({
    isLoading: true,
    isActiveLoading: false,
    isEditingProfile: false,
  });
  const [operations] = useState(() =>
    createProfileOperations({
      store,
      track,
      report: (changes) => setProgress((current) => ({ ...current, ...changes })),
    }),
  );
  return { ...operations, ...progress };
}
