import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import * as linking from 'src/platform/linking';
import type { ContentMetadata } from 'src/services/content/types';
import { setActiveProfile } from 'src/store/profiles/actions';
import { getContentProvidersSuccess } from 'src/store/stripe/actions';
import { startStore } from 'src/store/testing/startStore';
import { logoutSuccess } from 'src/store/user/actions';
import { trackingService } from 'src/tracking/service/sharedTrackingService';
import { useDetailPageButtonPressCallbacks } from './useDetailPageButtonPressCallbacks';

const film: ContentMetadata = {
  id: 'film',
  type: 'movie',
  item_type: 'VOD',
  title: 'Fjord',
  duration: 95,
  parental_rating: 15,
  playback_urls: [
    { type: 'movie', url: 'film.mpd' },
    { type: 'trailer', url: 'trailer.mpd' },
  ],
};
const handleShowLoginDialog = jest.fn();
beforeEach(() => jest.clearAllMocks());

function pressesOf(
  item: ContentMetadata,
  prepare: (dispatch: ReturnType<typeof startStore>['dispatch']) => void = () => {},
) {
  const { store, dispatch } = startStore({}, {});
  prepare(dispatch);
  const dispatched = jest.spyOn(store, 'dispatch');
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store as never}>{children}</Provider>;
  const { result } = renderHook(
    () => useDetailPageButtonPressCallbacks({ item, handleShowLoginDialog, prevScreen: 'Home', contentData: {} }),
    { wrapper },
  );
  return {
    buttons: () => result.current,
    played: () => dispatched.mock.calls.map(([{ payload }]) => (payload as any)?.config?.playbackType),
  };
}

test('a user can play a film, a guest only its trailer', () => {
  const user = pressesOf(film);
  act(() => user.buttons().handleWatchPress?.());
  expect(user.played()).toEqual(['movie']);
  expect(user.buttons().contentData).toMatchObject({ assetName: '[film] Fjord', contentContext: 'VOD' });

  const guest = pressesOf(film, (dispatch) => dispatch(logoutSuccess()));
  act(() => guest.buttons().handleWatchPress?.());
  expect(handleShowLoginDialog).toHaveBeenCalledWith(true);
  act(() => guest.buttons().handleTrailerPress?.());
  expect(guest.played()).toEqual(['trailer']);
});

test('an item above the age limit can’t be played', () => {
  const { buttons } = pressesOf(film, (dispatch) =>
    dispatch(setActiveProfile({ id: 'a', parentalLevel: 12 } as never)),
  );
  expect(buttons()).toMatchObject({ handleWatchPress: undefined, handleTrailerPress: undefined });
});

test('an item outside its availability window isn’t played, and the caller learns why', () => {
  const lapsed = { ...film, playback_urls: [{ type: 'movie' as const, url: 'a', availableFrom: 1, availableTo: 2 }] };
  const { buttons, played } = pressesOf(lapsed);
  act(() => buttons().handleWatchPress?.());
  expect(played()).toEqual([]);
  expect(buttons().isOutsideOfAvailabilityWindow).toBe(true);
});

test('a partner’s film opens in the partner’s app, and analytics events are sent', async () => {
  jest.useFakeTimers();
  const opened = jest.spyOn(linking, 'openUrl').mockResolvedValue();
  trackingService.isInitialized = true;
  const tracked = jest.spyOn(trackingService, 'track').mockImplementation();
  const partnerFilm = { ...film, contentProviderId: 'p', deepLink: { url: 'partner://film' } };
  const { buttons } = pressesOf(partnerFilm, (dispatch) =>
    dispatch(getContentProvidersSuccess([{ id: 'p', name: 'Partner', appLink: 'com.partner' }])),
  );
  act(() => buttons().on3rdPartySeriesPress?.());
  await jest.advanceTimersByTimeAsync(1000);
  expect(opened).toHaveBeenCalledWith('partner://film');
  expect(tracked.mock.calls).toEqual([
    ['Video Played', expect.objectContaining({ content_provider: 'Partner', 'length_of_video_(min)': 95 })],
    ['Movie Viewed', expect.objectContaining({ content_provider: 'Partner', 'length_of_movie_(min)': 95 })],
  ]);
  jest.useRealTimers();
});
