import { act, screen } from '@testing-library/react-native';
import { LinearGradient, Stop } from 'react-native-svg';
import { showComponent } from 'src/components/testing/showComponent';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import * as config from 'src/store/config/selectors';
import { EmptyListView } from './EmptyListView';
import { LoadingCircle } from './LoadingCircle';
import { SkeletonLoading } from './SkeletonLoading';

test('a skeleton calls `onAnimationEnd` once after a minute, and never after it is unmounted', () => {
  jest.useFakeTimers();
  const onAnimationEnd = jest.fn();
  showComponent(<SkeletonLoading onAnimationEnd={onAnimationEnd} />);
  act(() => jest.advanceTimersByTime(61_099));
  expect(onAnimationEnd).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(60_000));
  expect(onAnimationEnd).toHaveBeenCalledTimes(1);
  showComponent(<SkeletonLoading onAnimationEnd={onAnimationEnd} />);
  screen.unmount();
  act(() => jest.advanceTimersByTime(120_000));
  expect(onAnimationEnd).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test.each([
  ['before any configuration', DEFAULT_PAGE_STYLING, '#FD6100'],
  ['on a page without a primary colour', { ...DEFAULT_PAGE_STYLING, primaryColor: undefined }, '#D13D39'],
])('the spinner has the right colour %s', (_when, pageStyle, color) => {
  jest.spyOn(config, 'selectPageStylingByIntent').mockReturnValue((() => pageStyle) as never);
  showComponent(<LoadingCircle />);
  expect(screen.UNSAFE_getByType(LinearGradient).findAllByType(Stop)[0]?.props.stopColor).toBe(color);
});

test('an empty list says so', () => {
  showComponent(<EmptyListView />);
  screen.getByText('There is no content available at the moment.');
});
