import { renderHook } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useRenderedRows } from './useRenderedRange';

test('a screenful of rows is there at once, before the size of the grid is known', () => {
  const rendered: { firstRow: number; lastRow: number }[] = [];
  renderHook(() => {
    const [y, height] = [useSharedValue(0), useSharedValue(0)];
    rendered.push(useRenderedRows({ y, height }, 250, 50, 400));
  });
  expect(rendered[0]).toEqual({ firstRow: 0, lastRow: Math.round(Dimensions.get('window').height / 50) - 1 });
  expect(rendered.at(-1)).toEqual(rendered[0]);
});
