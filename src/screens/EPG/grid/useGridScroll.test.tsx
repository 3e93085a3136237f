import { act, renderHook } from '@testing-library/react-native';
import { useGridScroll } from './useGridScroll';

afterEach(() => jest.useRealTimers());

test('a change of the grid’s height doesn’t interrupt an animated scroll', () => {
  jest.useFakeTimers();
  const content = { width: 5000, height: 2000 };
  const keyStep = { width: 100, height: 50 };
  const { result } = renderHook(() =>
    useGridScroll({ content, frame: { left: 100, top: 48 }, decelerationRate: 0.998, keyStep }),
  );
  const layOut = (height: number) =>
    act(() => result.current.onLayout({ nativeEvent: { layout: { x: 0, y: 0, width: 400, height } } } as never));
  layOut(600);
  act(() => void result.current.scrollTo({ x: 3000 }));
  layOut(650);
  act(() => void jest.advanceTimersByTime(1000));
  expect(result.current.x.value).toBe(3000);

  act(() => void result.current.scrollTo({ y: content.height }, false));
  layOut(800);
  expect(result.current.y.value).toBe(1200);
});
