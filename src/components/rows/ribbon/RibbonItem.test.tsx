/*
 * Tests a tile as the user meets it: its action for screen readers, and its badge and programme as
 * time passes. The broadcast tests run on a fake clock that starts 58 seconds before 20:00. They
 * move it across the start or end of a programme and then read what is rendered.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import * as accessibility from 'src/platform/accessibility';
import * as reachability from 'src/platform/reachability';
import { RibbonItem } from './RibbonItem';

const film = { id: 'film', type: 'other', item_type: 'VOD', title: 'Isfjorden' };
const tile = <RibbonItem item={film} index={0} pageStyle={DEFAULT_PAGE_STYLING} isContinueWatching testID="card_0" />;

test('a screen reader gets the button within a tile as an action of the tile', () => {
  // Both hooks are mocked so that the tile renders as if a screen reader were on and the device
  // were connected.
  jest.spyOn(accessibility, 'useScreenReader').mockReturnValue(true);
  jest
    .spyOn(reachability, 'useReachability')
    .mockReturnValue({ isConnected: true, type: 'wifi', details: null } as never);
  showComponent(tile);
  const [action] = screen.getByTestId('card_0').props.accessibilityActions;
  // Counted before the action, because the tile itself may already contain buttons. The action
  // must add at least one.
  const buttons = screen.getAllByRole('button').length;
  act(() => {
    fireEvent(screen.getByTestId('card_0'), 'accessibilityAction', { nativeEvent: { actionName: action.name } });
  });
  expect(screen.getAllByRole('button').length).toBeGreaterThan(buttons);
});

describe('at the time of a broadcast', () => {
  // Seconds since the epoch for an hour of 10 March 2026 in local time. Fractions work too: 20.25
  // is 20:15.
  const at = (hour: number) => new Date(2026, 2, 10).getTime() / 1000 + hour * 3600;
  const aired = (id: string, hour: number) => ({ id, title: id, air_time_start: at(hour), air_time_end: at(hour + 1) });
  // The fake timers also control `Date.now()`, so the difference is exactly the time left to that
  // moment.
  const passToMs = (timeMs: number) => act(() => jest.advanceTimersByTime(timeMs - Date.now()));
  // Stops 2 s and 1 s before the hour, then 20 ms and 40 ms after it. The short margin after the
  // hour proves that the change comes at once and not at some later regular check.
  function passTo(hour: number) {
    // React only renders at the end of each step, and only then can the next timer start.
    for (const fromHourMs of [-2000, -1000, 20, 40]) passToMs(at(hour) * 1000 + fromHourMs);
  }
  const card = { width: 200, aspectRatio: 16 / 9 };
  // A badge's text arrives as several children, which are joined to compare it as one string.
  const badges = () => screen.queryAllByTestId(/^dp_marker_/).map(({ props }) => props.children.join(''));

  // Not a multiple of 5 s before the hour, so that no regular check of a channel's tile falls on the hour.
  beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 10, 19, 59, 2) }));
  afterEach(() => jest.useRealTimers());

  test('a programme’s tile says when it begins, then that it is on, and nothing after its end', () => {
    const match = { ...aired('Match', 20), type: 'PROGRAM' };
    showComponent(<RibbonItem item={match} index={0} pageStyle={DEFAULT_PAGE_STYLING} moduleStyle={card} />);
    expect(badges()).toEqual(['Tue. 20:00']);
    passTo(20);
    expect(badges()).toEqual(['Now']);
    // Screen readers only get the tile's name.
    screen.getByLabelText(/Now/);
    passTo(21);
    expect(badges()).toEqual([]);
  });

  // In the second case the match ends at 20:15, when the film listed from 20:00 has already begun.
  // The film must still take over at the match's end.
  test.each([
    ['a match ends', 20],
    ['a match that has run over ends', 20.25],
  ])('when %s, the channel’s tile changes to the next programme at once, and keeps its badge', (_what, end) => {
    const match = { ...aired('Match', 19), air_time_end: at(end) };
    const channel = { channel_id: '1', now: match, next: aired('Film', 20), future: aired('Late', 21) };
    showComponent(<RibbonItem item={channel as never} index={0} pageStyle={DEFAULT_PAGE_STYLING} moduleStyle={card} />);
    passTo(end);
    // One comparison of all three values shows the whole state of the tile when it fails.
    expect([badges(), !!screen.queryByText('Film'), !!screen.queryByText('Match')]).toEqual([['Now'], true, false]);
  });
});
