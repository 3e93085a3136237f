/*
 * Tests how the two hooks decide which rows are revealed and whether a screen has found nothing,
 * by calling their callbacks directly. The pagination hook needs the navigation wrapper because it
 * only sets timers while its screen has focus.
 */
import { act, renderHook } from '@testing-library/react-native';
import { RealNavigation } from 'src/components/testing/RealNavigation';
import { useEmptyStripeHandler } from './useEmptyStripeHandler';
import { useStripesPagination } from './useStripesPagination';

test('rows are revealed as they are come near, three a second until the last one seen', () => {
  jest.useFakeTimers();
  const { result } = renderHook(() => useStripesPagination(), { wrapper: RealNavigation });
  const revealed = () => result.current.lastViewableItem;
  const see = (index: number) =>
    act(() => result.current.onViewableItemsChange({ viewableItems: [{ index } as never] }));
  const after = (ms: number) => act(() => jest.advanceTimersByTime(ms));

  see(6);
  expect(revealed()).toBe(6);
  // Row 10 lies beyond the 6 revealed, so three more come at once. 9 is still below 10, so a timer
  // adds the next three.
  see(10);
  expect(revealed()).toBe(9);
  after(1000);
  expect(revealed()).toBe(12);
  after(5000);
  expect(revealed()).toBe(12);
  act(() => result.current.onRefreshPagination());
  expect(revealed()).toBe(6);
  jest.useRealTimers();
});

test('a screen is empty once every row has reported nothing', () => {
  const { result, rerender } = renderHook(({ term }: { term: string }) => useEmptyStripeHandler(3, term), {
    initialProps: { term: 'a' },
  });
  const report = (...counts: (number | undefined)[]) =>
    act(() => {
      for (const count of counts) result.current.onStripeFetchedCb(count);
    });
  // `undefined` doesn't count as a report, so only two of the three rows have reported.
  report(0, undefined, 0);
  expect(result.current.noContent).toBe(false);
  report(0);
  expect(result.current.noContent).toBe(true);
  rerender({ term: 'b' });
  expect(result.current.noContent).toBe(false);
  // The third report decides, with 0 + 2 + 0 items. The fourth no longer equals the row count and
  // changes nothing.
  report(0, 2, 0, 0);
  expect(result.current.noContent).toBe(false);
});
