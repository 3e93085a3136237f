import { screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { QLCarousel } from './QLCarousel';

const film = (title: string) => ({ id: title, type: 'movie', title });

test.each([
  { titles: ['Isfjorden'] },
  { titles: ['Isfjorden', 'Ravnsvik'] },
  { titles: ['Isfjorden', 'Ravnsvik', 'Nordnatt', 'Granskog'] },
])('of the pages $titles a screen reader finds the one in the window alone', ({ titles }) => {
  showComponent(
    <QLCarousel
      items={titles.map(film)}
      pageStyle={DEFAULT_PAGE_STYLING}
      galleryVisible
      stopAutoPlay={false}
      autoplay={false}
    />,
  );
  const [page, ...others] = screen.getAllByRole('button');
  expect(page).toHaveProp('testID', 'card_0');
  expect(others).toEqual([]);
});
