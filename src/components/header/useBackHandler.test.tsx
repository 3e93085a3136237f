import { NavigationContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import * as hardwareBack from 'src/platform/hardwareBack';
import { useBackHandler } from './useBackHandler';

test('the back key is left to the visible screen, for example to a player above the guide with an open sheet', () => {
  const onHardwareBack = jest.spyOn(hardwareBack, 'onHardwareBack');
  const navigation = { isFocused: jest.fn(() => true) };
  const closeSheet = jest.fn(() => true);
  renderHook(() => useBackHandler(closeSheet), {
    wrapper: ({ children }) => <NavigationContext value={navigation as never}>{children}</NavigationContext>,
  });
  const press = () => onHardwareBack.mock.lastCall?.[0]();
  expect(press()).toBe(true);
  navigation.isFocused.mockReturnValue(false);
  expect(press()).toBe(false);
  expect(closeSheet).toHaveBeenCalledTimes(1);
});
