import { act, renderHook } from '@testing-library/react-native';
import { Accelerometer } from 'expo-sensors';
import { overrideOs } from 'src/platform/os';
import { lockToDefaultOrientation, lockToLandscape, lockToLandscapeRight } from './lockOrientation';
import { useDeviceOrientationEffect, useLockedOrientation } from './useOrientation';

jest.mock('expo-screen-orientation', () => ({ OrientationLock: {}, Orientation: {}, lockAsync: async () => {} }));
jest.mock('expo-sensors', () => ({ Accelerometer: { setUpdateInterval: jest.fn(), addListener: jest.fn() } }));

afterEach(() => overrideOs(undefined));

test('the hook returns the locked orientation, or UNKNOWN if both landscape sides are allowed', () => {
  const { result } = renderHook(useLockedOrientation);
  expect(result.current).toBe('PORTRAIT');
  act(lockToLandscapeRight);
  expect(result.current).toBe('LANDSCAPE-RIGHT');
  act(lockToLandscape);
  expect(result.current).toBe('UNKNOWN');
  act(lockToDefaultOrientation);
  expect(result.current).toBe('PORTRAIT');
});

test.each([
  ['ios', -1],
  ['android', 1],
] as const)('the callback is called once for each turn of an %s phone, until the component unmounts', (os, push) => {
  overrideOs(os);
  const remove = jest.fn();
  let measure: (pull: object) => void = () => {};
  jest.mocked(Accelerometer.addListener).mockImplementation((listener) => {
    measure = listener as never;
    return { remove } as never;
  });
  const held = jest.fn();
  const { unmount } = renderHook(() => useDeviceOrientationEffect(held));
  measure({ x: 0, y: push, z: 0 });
  measure({ x: 0.1 * push, y: push, z: 0 });
  measure({ x: push, y: 0, z: 0 });
  expect(held.mock.calls).toEqual([['PORTRAIT'], ['LANDSCAPE-LEFT']]);
  unmount();
  expect(remove).toHaveBeenCalledTimes(1);
});
