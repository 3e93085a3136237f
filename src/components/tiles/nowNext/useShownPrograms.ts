import { useEffect, useState } from 'react';
import type { NowNextData } from 'src/services/content/types';
import { useIsOnAir } from 'src/services/content/useIsOnAir';
import { useNavigationFocused } from 'src/services/navigation/useNavigationFocused';
import { ticker$ } from 'src/services/time/ticker';
import { getCurrentPrograms, type ShownPrograms } from './getCurrentPrograms';

const CHECK_MS = 5000;

/** Returns the current and the next programme of a channel, and updates them while the screen has the focus. */
export function useShownPrograms(item: NowNextData): ShownPrograms {
  const [shown, setShown] = useState<ShownPrograms>({ current: item.now, next: item.next });
  const isFocused = useNavigationFocused();
  const currentId = shown.current?.id;
  // The badge disappears exactly at a programme's end, so the tile can't wait for its next regular check. Both programmes are
  // needed: at that moment, the next one isn't on air yet, or it has already been for minutes because the first ran over.
  const isCurrentOnAir = useIsOnAir(shown.current);
  const isNextOnAir = useIsOnAir(shown.next);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new programme starts the ticker again.
  useEffect(() => {
    if (!isFocused) return;
    const subscription = ticker$(CHECK_MS).subscribe(() =>
      setShown((last) => {
        const now = getCurrentPrograms(last, item, Date.now());
        return now.current === last.current && now.next === last.next ? last : now;
      }),
    );
    return () => subscription.unsubscribe();
  }, [isFocused, item, currentId, isCurrentOnAir, isNextOnAir]);
  return shown;
}
