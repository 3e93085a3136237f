/*
 * Renders the buttons on a fake clock before a programme begins, and checks that the play button
 * appears without new props once the start has passed.
 */
import { act, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { DetailPageButtons } from './DetailPageButtons';

test('the play button appears on an open page as soon as the programme begins', () => {
  const now = new Date(2026, 2, 10, 20);
  jest.useFakeTimers({ now });
  // Air times are in seconds but the clock is in milliseconds, so the programme starts 600 s from
  // now.
  const startSeconds = now.getTime() / 1000 + 600;
  showComponent(
    <DetailPageButtons
      item={{
        id: 'p1',
        title: 'News',
        air_time_start: startSeconds,
        air_time_end: startSeconds + 1800,
        playback_urls: [{ url: 'https://tv.test/live' }],
      }}
      loggedIn
      handleShowLoginDialog={() => {}}
      bookmark={[0, 0, false]}
      isSeriesOrEpisodes={false}
      blackedOut={false}
      isAssetPurchased
      isOffersFetching={false}
      onRetry={() => {}}
      onPurchasePress={() => {}}
    />,
  );
  const playButton = () => screen.queryByTestId('dp_watch_button');
  expect(playButton()).toBeNull();
  // This stops 1 ms after the start. React applies the resulting updates before act returns.
  act(() => void jest.advanceTimersByTime(600_001));
  expect(playButton()).toBeVisible();
  jest.useRealTimers();
});
