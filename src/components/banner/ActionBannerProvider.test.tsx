import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { ActionBannerProvider } from './ActionBannerProvider';
import { type ActionBannerControls, type ActionBannerOptions, useActionBanner } from './useActionBanner';

// Gestures run on a native thread, which tests don't have. This mock is a plain view with the same props, so the tests
// call its swipe handlers themselves.
jest.mock('react-native-gesture-handler/ReanimatedSwipeable', () => {
  const { View } = require('react-native');
  return ({ ref, ...props }: object & { ref?: unknown }) => <View {...props} />;
});

let banner: ActionBannerControls;
function Screen() {
  banner = useActionBanner();
  return null;
}

const show = (message: string, options: Partial<ActionBannerOptions> = {}) =>
  act(() => banner.showBanner({ message, pageStyle: DEFAULT_PAGE_STYLING, ...options }));
const wait = (durationMs: number) => act(() => jest.advanceTimersByTime(durationMs));

beforeEach(() => {
  jest.useFakeTimers();
  render(
    <ActionBannerProvider>
      <Screen />
    </ActionBannerProvider>,
  );
});
afterEach(() => jest.useRealTimers());

test('a new message replaces the old one and stays for five seconds itself', () => {
  show('Added');
  wait(2000);
  show('Removed');
  expect(screen.queryByText('Added')).toBeNull();
  wait(4999);
  screen.getByText('Removed');
  wait(1);
  expect(screen.queryByText('Removed')).toBeNull();
});

test('a banner without `autoHide` stays until `hideBanner` is called, which then calls `onClose`', () => {
  const onClose = jest.fn();
  show('Bought', { autoHide: false, onClose });
  wait(60_000);
  screen.getByText('Bought');
  act(() => banner.hideBanner());
  expect(screen.queryByText('Bought')).toBeNull();
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('the timer of a replaced banner also hides the new one, even if that has no `autoHide`', () => {
  show('Added');
  wait(2000);
  show('Bought', { autoHide: false });
  wait(3000);
  expect(screen.queryByText('Bought')).toBeNull();
});

test('a swipe hides the banner at once and for good', () => {
  const onClose = jest.fn();
  show('Added', { onClose });
  fireEvent(screen.getByText('Added'), 'swipeableOpen');
  expect(screen.queryByText('Added')).toBeNull();
  wait(60_000);
  expect(onClose).toHaveBeenCalledTimes(1);
});
