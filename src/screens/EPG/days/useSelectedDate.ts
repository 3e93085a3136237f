import { isSameDay } from 'date-fns/isSameDay';
import { startOfDay } from 'date-fns/startOfDay';
import { useCallback, useEffect, useState } from 'react';
import { ticker$ } from 'src/services/time/ticker';

const CHECK_MS = 30_000;
const startOfToday = () => startOfDay(Date.now()).getTime();

/**
 * Returns the day that the guide shows, and a function to change it. If the guide shows today and stays open past
 * midnight, it changes to the new day. If it shows another day, it only renders again, because "tomorrow" and
 * "yesterday" now mean other days.
 */
export function useSelectedDate() {
  const [{ selectedDate }, change] = useState(() => ({ selectedDate: new Date(), todayMs: startOfToday() }));
  useEffect(() => {
    const ticker = ticker$(CHECK_MS).subscribe(() =>
      change((before) => {
        const todayMs = startOfToday();
        if (todayMs === before.todayMs) return before;
        const wasToday = isSameDay(before.selectedDate, before.todayMs);
        return { todayMs, selectedDate: wasToday ? new Date() : before.selectedDate };
      }),
    );
    return () => ticker.unsubscribe();
  }, []);
  const setSelectedDate = useCallback((date: Date) => change((before) => ({ ...before, selectedDate: date })), []);
  return [selectedDate, setSelectedDate] as const;
}
