import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { Image } from 'src/platform/image';
import { refreshTimes } from 'src/services/refresh/refreshTimes';
import { setBookmarks } from 'src/store/bookmarks/actions';
import { getPurchasedContentsSuccess } from 'src/store/stripe/actions';
import { CoreContentRibbon } from './CoreContentRibbon';

const film = {
  id: 'film',
  type: 'other',
  item_type: 'VOD',
  title: 'Isfjorden',
  duration: 90,
  images: { sizedImage: 'https://pictures/{width}x{height}' },
};
const card = { width: 104, aspectRatio: 2 / 3 };
const hour = 3600_000;

type TileProps = ComponentProps<typeof CoreContentRibbon>;

const show = (props: Partial<TileProps>, actions: object[] = []) =>
  showComponent(
    <CoreContentRibbon
      item={film}
      templateName="PORTRAIT"
      moduleStyle={card}
      pageStyle={DEFAULT_PAGE_STYLING}
      {...props}
    />,
    { actions: actions as never },
  );

test('a poster shows its title if its picture is missing or fails, and hides it again for the next item', () => {
  show({ item: { ...film, images: {} } });
  expect(screen.getByText('Isfjorden')).toBeTruthy();
  screen.unmount();

  const { rerender } = show({});
  expect(screen.queryByText('Isfjorden')).toBeNull();

  const picture = screen.UNSAFE_getAllByType(Image).find(({ props }) => props.source === 'https://pictures/748x1120')!;
  fireEvent(picture, 'error');
  expect(screen.getByText('Isfjorden')).toBeTruthy();

  const other = { ...film, id: 'other', title: 'Ravnsvik', images: { sizedImage: 'https://other' } };
  rerender(
    <CoreContentRibbon item={other} templateName="PORTRAIT" moduleStyle={card} pageStyle={DEFAULT_PAGE_STYLING} />,
  );
  expect(screen.queryByText('Ravnsvik')).toBeNull();
});

test('a rental shows how long it can still be watched, and nothing once it has expired', () => {
  const expires = (fromNow: number) =>
    getPurchasedContentsSuccess({
      activeTvods: [{ assetId: 'film', expires: new Date(Date.now() + fromNow).toISOString() }],
    });
  const { dispatch } = show({ item: { ...film, vod_type: 'TVOD' } }, [expires(5 * hour)]);
  expect(screen.getByText(/^5/)).toBeTruthy();
  return dispatch(expires(-hour)).then(() => expect(screen.queryByText(/^-?\d/)).toBeNull());
});

test('an item that was begun can be removed from continue watching, unless its type has no removal option', () => {
  const begun = [setBookmarks({ bookmarks: [{ assetId: 'film', currentPosition: 2700 }] })];
  show({}, begun);
  fireEvent.press(screen.getByRole('button'));
  screen.unmount();

  show({ item: { ...film, type: 'movie' } }, begun);
  expect(screen.queryByRole('button')).toBeNull();
});

test('the texts on a banner are scaled down to the smaller picture of a grid', () => {
  show({ templateName: 'BANNER_XXL', moduleStyle: card });
  const styles = screen.UNSAFE_getAllByType(View).map(({ props }) => StyleSheet.flatten(props.style));
  const texts = styles.find((style) => style?.transformOrigin);
  expect(texts.width * texts.transform[0].scale).toBeCloseTo(card.width);
});

test('a match of tomorrow is a match of today when the viewer returns the next day', () => {
  const kickOff = new Date(2026, 5, 13, 17, 5).getTime() / 1000;
  const match = { ...film, type: 'program', air_time_start: kickOff, air_time_end: kickOff + 7200 };
  jest.useFakeTimers({ now: new Date(2026, 5, 12, 22) });
  show({ item: match, templateName: 'LANDSCAPE_M', isSportsPage: true });
  expect(screen.getByText('Tomorrow 17:05 - 19:05')).toBeOnTheScreen();
  jest.setSystemTime(new Date(2026, 5, 13, 9));
  act(() => refreshTimes.emit());
  expect(screen.getByText('Today 17:05 - 19:05')).toBeOnTheScreen();
  jest.useRealTimers();
});
