import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import type { SCREEN } from 'src/services/navigation/screens';

const savedDrafts = new Map<SCREEN, unknown>();

/**
 * Keeps the content of a form. When the connection comes back, the client replaces the screen by a new one, which then
 * continues with the draft of the old one.
 */
export function useDraft<Draft extends object>(screen: SCREEN, begin: () => Draft) {
  const navigation = useNavigation();
  const [draft, setDraft] = useState(() => (savedDrafts.get(screen) as Draft | undefined) ?? begin());
  const saveDraft = useStableCallback(() => void savedDrafts.set(screen, draft));

  useEffect(() => {
    savedDrafts.delete(screen);
    return navigation.addListener('beforeRemove', ({ data: { action } }) => {
      const isReloaded = action.type === 'REPLACE' && (action.payload as { name: string }).name === screen;
      if (isReloaded) saveDraft();
    });
  }, [navigation, screen]);

  const change = useCallback((changes: Partial<Draft>) => setDraft((current) => ({ ...current, ...changes })), []);
  return [draft, change] as const;
}
