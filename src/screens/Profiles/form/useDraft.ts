import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';
import type { SCREEN } from 'src/services/navigation/screens';

const handedOver = new Map<SCREEN, unknown>();

/**
 * Keeps the content of a form. When the connection comes back, the client replaces the screen by a new one, which then
 * continues with the draft of the old one.
 */
export function useDraft<Draft extends object>(screen: SCREEN, begin: () => Draft) {
  const navigation = useNavigation();
  const [draft, setDraft] = useState(() => (handedOver.get(screen) as Draft | undefined) ?? begin());
  const handOver = useLatestFunction(() => void handedOver.set(screen, draft));

  useEffect(() => {
    handedOver.delete(screen);
    return navigation.addListener('beforeRemove', ({ data: { action } }) => {
      const isBuiltAfresh = action.type === 'REPLACE' && (action.payload as { name: string }).name === screen;
      if (isBuiltAfresh) handOver();
    });
  }, [navigation, screen]);

  const change = useCallback((changes: Partial<Draft>) => setDraft((current) => ({ ...current, ...changes })), []);
  return [draft, change] as const;
}
