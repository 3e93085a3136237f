import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { showComponent } from 'src/components/testing/showComponent';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { monitoringAgent } from 'src/platform/monitoringAgent';
import type { PlayerOverlayProps } from '../overlayProps';
import { PlayerOverlay } from './PlayerOverlay';

/** A player that shows its controls when they want it. */
function Player(props: Partial<PlayerOverlayProps>) {
  const [isOverlayShown, setIsOverlayShown] = useState(false);
  return (
    <PlayerOverlay
      pageStyle={DEFAULT_PAGE_STYLING}
      isOverlayShown={isOverlayShown}
      setIsOverlayShown={setIsOverlayShown}
      readyToPlay
      isPaused={false}
      title="Nordlys"
      onInfo={() => {}}
      {...props}
    />
  );
}

const appear = () => act(() => jest.advanceTimersByTime(300));
const controls = [
  'player_close',
  'player_info_button',
  'player_play_button',
  'player_pause_button',
  'player_skip_fwd',
  'player_title',
];
const shown = () => controls.filter((id) => screen.queryByTestId(id, { includeHiddenElements: false }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[string, Partial<PlayerOverlayProps>, string[]]>([
  [
    'a playing film',
    {},
    ['player_close', 'player_info_button', 'player_pause_button', 'player_skip_fwd', 'player_title'],
  ],
  ['an ad that plays', { isAdBreakPlaying: true }, ['player_close']],
  ['an ad that is paused', { isAdBreakPlaying: true, isPaused: true }, ['player_close', 'player_play_button']],
  ['a wait', { isBuffering: true }, ['player_close', 'player_info_button', 'player_skip_fwd', 'player_title']],
  [
    'a small player on a page',
    { embedded: true, fullscreen: false },
    ['player_info_button', 'player_pause_button', 'player_skip_fwd'],
  ],
  [
    'an error',
    { readyToPlay: false, errorMessage: { error: { code: 12345, errorCode: 12345 } } },
    ['player_close', 'player_title'],
  ],
  ['a dialog', { errorMessage: 'SLOW_INTERNET_ERROR' }, []],
])('%s has its controls', (_state, props, expected) => {
  showComponent(<Player {...props} />);
  appear();
  expect(shown()).toEqual(expected);
});

test('an error is reported once, and one without a code not at all', () => {
  const report = jest.spyOn(monitoringAgent, 'recordError').mockImplementation(() => {});
  const { redraw } = showComponent(<Player errorMessage="PROFILE_BLOCK_PROGRAM_MESSAGE" />);
  expect(report).not.toHaveBeenCalled();
  redraw(<Player errorMessage="SLOW_INTERNET_ERROR" />);
  redraw(<Player errorMessage="SLOW_INTERNET_ERROR" title="Another" />);
  expect(report).toHaveBeenCalledTimes(1);
});

test('closing leaves the picture clear', () => {
  const onCloseModal = jest.fn();
  showComponent(<Player onCloseModal={onCloseModal} />);
  appear();
  fireEvent.press(screen.getByTestId('player_close'));
  expect(onCloseModal).toHaveBeenCalledTimes(1);
  expect(shown()).toEqual([]);
});
