import { act, fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { QLCarousel } from './QLCarousel';

const film = (title: string) => ({ id: title, type: 'movie', title });

const show = (titles: string[]) =>
  showComponent(
    <QLCarousel
      items={titles.map(film)}
      pageStyle={DEFAULT_PAGE_STYLING}
      galleryVisible
      stopAutoPlay={false}
      autoplay={false}
    />,
  );

test.each([
  { titles: ['Isfjorden'] },
  { titles: ['Isfjorden', 'Ravnsvik'] },
  { titles: ['Isfjorden', 'Ravnsvik', 'Nordnatt', 'Granskog'] },
])('of the pages $titles a screen reader finds the one in the window alone', ({ titles }) => {
  show(titles);
  const [page, ...others] = screen.getAllByRole('button');
  expect(page).toHaveProp('testID', 'card_0');
  expect(others).toEqual([]);
});

test('a screen reader turns the pages by actions of the one that it finds', async () => {
  jest.useFakeTimers();
  show(['Isfjorden', 'Ravnsvik', 'Nordnatt']);
  fireEvent(screen.getByRole('button'), 'accessibilityAction', { nativeEvent: { actionName: 'previous' } });
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.getByRole('button')).toHaveProp('testID', 'card_2');
  jest.useRealTimers();
});
