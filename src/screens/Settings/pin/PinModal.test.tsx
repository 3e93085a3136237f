import { act, fireEvent, screen } from '@testing-library/react-native';
import { TextInput } from 'react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { isAndroid } from 'src/platform/os';
import { PinModal } from './PinModal';

jest.unmock('src/components/dialogs/useHasAppeared');

const entryIf = (isVisible: boolean) => <PinModal isVisible={isVisible} onSubmit={() => {}} onClose={() => {}} />;
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('each opening requests the keyboard once, on Android only after the window has appeared', () => {
  const focus = jest.mocked(TextInput.prototype.focus);
  const { rerender } = showComponent(entryIf(false));
  for (let opening = 1; opening <= 2; opening++) {
    focus.mockClear();
    rerender(entryIf(true));
    pass(1000);
    pass(50);
    if (isAndroid()) {
      fireEvent(screen.getByText('Enter PIN'), 'show');
      pass(50);
      expect(focus).not.toHaveBeenCalled();
    }
    pass(1000);
    pass(50);
    expect(focus).toHaveBeenCalledTimes(1);
    rerender(entryIf(false));
  }
});
