import { act, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { ProgressBar } from './ProgressBar';

test('the bar of a live programme only changes when it is a whole point longer', () => {
  const start = new Date(2026, 2, 10, 20).getTime() / 1000;
  jest.useFakeTimers({ now: (start + 1800) * 1000 });
  const { rerender } = showComponent(<ProgressBar width={200} start={start} end={start + 3600} />);
  const barAfter = (seconds: number) => {
    act(() => jest.advanceTimersByTime(seconds * 1000));
    return JSON.stringify(screen.toJSON());
  };
  const bar = barAfter(0);
  expect(barAfter(5)).toBe(bar);
  expect(barAfter(60)).not.toBe(bar);

  // The next programme has just begun.
  const now = Date.now() / 1000;
  rerender(<ProgressBar width={200} start={now} end={now + 3600} />);
  expect(barAfter(0)).toContain('"width":"0%"');
  jest.useRealTimers();
});
