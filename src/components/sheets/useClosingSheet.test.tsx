import { renderHook } from '@testing-library/react-native';
import { useClosingSheet } from './useClosingSheet';

test('when a sheet has opened, it knows what has changed since it began to open', () => {
  const [atStart, newest] = [jest.fn(), jest.fn()];
  const { result, rerender } = renderHook((onOpened: () => void) => useClosingSheet(() => {}, onOpened), {
    initialProps: atStart,
  });
  const { onChange } = result.current;
  rerender(newest);
  onChange(0);
  expect(atStart).not.toHaveBeenCalled();
  expect(newest).toHaveBeenCalledTimes(1);
});
