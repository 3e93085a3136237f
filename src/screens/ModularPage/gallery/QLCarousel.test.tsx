import { act, fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { TabletMixedContent } from './pages/TabletMixedContent';
import { QLCarousel } from './QLCarousel';

const film = (title: string) => ({ id: title, type: 'movie', title });

const show = (titles: string[], autoplayInterval?: number) =>
  showComponent(
    <QLCarousel
      items={titles.map(film)}
      pageStyle={DEFAULT_PAGE_STYLING}
      galleryVisible
      stopAutoPlay={false}
      autoplay={!!autoplayInterval}
      autoplayInterval={autoplayInterval}
    />,
  );

test.each([
  { titles: ['Isfjorden'] },
  { titles: ['Isfjorden', 'Ravnsvik'] },
  { titles: ['Isfjorden', 'Ravnsvik', 'Nordnatt', 'Granskog'] },
])('with the pages $titles, a screen reader finds only the visible one', ({ titles }) => {
  show(titles);
  const [page, ...others] = screen.getAllByRole('button');
  expect(page).toHaveProp('testID', 'card_0');
  expect(others).toEqual([]);
});

test('a tablet’s picture fades into the colour of its own page, whichever page is on top', () => {
  const pageStyle = { ...DEFAULT_PAGE_STYLING, backgroundColor: '#112233' };
  showComponent(<TabletMixedContent item={film('Isfjorden')} pageStyle={pageStyle} onLoadEnd={() => {}} />);
  expect(JSON.stringify(screen.toJSON())).toMatch(/rgba\(17, ?34, ?51, ?1\)/);
});

describe('with timers', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());
  const passTime = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const turnTo = (actionName: 'next' | 'previous') =>
    fireEvent(screen.getByRole('button'), 'accessibilityAction', { nativeEvent: { actionName } });

  test('a screen reader turns the pages by the actions of the visible one', async () => {
    show(['Isfjorden', 'Ravnsvik', 'Nordnatt']);
    turnTo('previous');
    await passTime(1000);
    expect(screen.getByRole('button')).toHaveProp('testID', 'card_2');
  });

  test('after the user has turned a page, the gallery waits the whole interval before it turns by itself', async () => {
    show(['Isfjorden', 'Ravnsvik', 'Nordnatt'], 5000);
    await passTime(4800);
    turnTo('next');
    await passTime(1000);
    await passTime(4500);
    expect(screen.getByRole('button')).toHaveProp('testID', 'card_1');
    await passTime(1500);
    expect(screen.getByRole('button')).toHaveProp('testID', 'card_2');
  });
});
