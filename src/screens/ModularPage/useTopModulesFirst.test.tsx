/*
 * Runs the hook alone, with fake timers and an `empty` prop that decides which rows count as
 * empty, and compares the modules it returns before and after its delay.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { AppModuleConfig } from 'src/config/types';
import { useTopModulesFirst } from './useTopModulesFirst';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const row = (id: string, type = 'LANDSCAPE') => ({ id, type }) as AppModuleConfig;
const rows = [row('resume'), row('new'), row('popular')];

/**
 * Rerendering with another `empty` list keeps the hook's state and its running timer, as when a
 * row reports no items.
 */
const show = (modules: AppModuleConfig[]) =>
  renderHook(({ empty }: { empty: string[] }) => useTopModulesFirst(modules, (id) => empty.includes(id)), {
    initialProps: { empty: [] },
  });

test('below a gallery one row appears first, the next one at once if that is empty, and the rest a moment later', () => {
  const modules = [row('gallery', 'GALLERY'), ...rows];
  const { result, rerender } = show(modules);
  expect(result.current).toEqual(modules.slice(0, 2));
  rerender({ empty: ['resume'] });
  // Without `resume`, the third module with content is `popular` at index 3, so the slice ends
  // there and `new` joins in.
  expect(result.current).toEqual(modules.slice(0, 3));
  // 500 ms is past the hook's delay of 400 ms.
  act(() => void jest.advanceTimersByTime(500));
  expect(result.current).toEqual(modules);
});

test('a page without a gallery shows all its rows at once', () => {
  expect(show(rows).result.current).toEqual(rows);
});
