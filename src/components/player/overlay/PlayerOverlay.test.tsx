import { act, fireEvent, isHiddenFromAccessibility, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { makeMutable } from 'react-native-reanimated';
import { showComponent } from 'src/components/testing/showComponent';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { monitoringAgent } from 'src/platform/monitoringAgent';
import type { PlayerOverlayProps } from '../overlayProps';
import { PlayerOverlay } from './PlayerOverlay';

/** A player that shows and hides its controls when the overlay requests it. */
function Player(props: Partial<ComponentProps<typeof PlayerOverlay>>) {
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
  [
    'a film that buffers',
    { isBuffering: true },
    ['player_close', 'player_info_button', 'player_skip_fwd', 'player_title'],
  ],
  [
    'an embedded player on its page',
    { embedded: true, fullscreen: false },
    ['player_info_button', 'player_pause_button', 'player_skip_fwd'],
  ],
  [
    'an error',
    { readyToPlay: false, errorMessage: { error: { code: 12345, errorCode: 12345 } } },
    ['player_close', 'player_title'],
  ],
  ['a dialog', { errorMessage: 'SLOW_INTERNET_ERROR' }, []],
])('shows the right controls for %s', (_state, props, expected) => {
  showComponent(<Player {...props} />);
  appear();
  expect(shown()).toEqual(expected);
});

const gestures = () => screen.UNSAFE_queryAllByType(GestureDetector);
const areGesturesHidden = () => gestures().map((gesture) => isHiddenFromAccessibility(gesture));

test.each<[string, Partial<PlayerOverlayProps>]>([
  ['a stream that loads', { readyToPlay: false }],
  ['hidden controls', { isOverlayShown: false }],
  ['an ad', { isAdBreakPlaying: true }],
  ['the mini guide', { isMiniGuideUp: true }],
  ['the offer of the next episode', { hidePlayerOverlay: true }],
])('mounts no gesture in a hidden element, where iOS has no view for it: %s', (_state, props) => {
  const { rerender } = showComponent(<Player isOverlayShown {...props} />);
  expect(areGesturesHidden()).not.toContain(true);
  rerender(<Player isOverlayShown />);
  // The three gestures are the swipe over the picture, and the slider's tap and drag.
  expect(areGesturesHidden()).toEqual([false, false, false]);
});

test('the mini guide gets the same props while the video plays, so that it doesn’t render again', () => {
  const renderMiniGuide = jest.fn(() => null);
  const at = (maxValue: number) => (
    <Player isLive channelId="nrk" maxValue={maxValue} renderMiniGuide={renderMiniGuide} />
  );
  const { rerender } = showComponent(at(1));
  appear();
  const props = renderMiniGuide.mock.lastCall;
  renderMiniGuide.mockClear();
  rerender(at(2));
  expect(renderMiniGuide.mock.calls).toEqual([props]);
});

test('a drag ends at its current position if the slider disappears', () => {
  const onSlidingComplete = jest.fn();
  const width = makeMutable(100);
  const playerIf = (isShown: boolean) => (
    <Player
      isOverlayShown={isShown}
      maxValue={1000}
      animatedSliderWidth={width}
      onSlidingComplete={onSlidingComplete}
    />
  );
  const { rerender } = showComponent(playerIf(true));
  const drag = gestures().at(-1)?.props.gesture.handlers;
  drag.onBegin({ absoluteX: 0 });
  drag.onUpdate({ absoluteX: 40 });
  expect(onSlidingComplete).not.toHaveBeenCalled();
  rerender(playerIf(false));
  rerender(playerIf(true));
  rerender(playerIf(false));
  expect(onSlidingComplete.mock.calls).toEqual([[400]]);
});

test('while taps on the progress bar are ignored, it can still be dragged', () => {
  const { rerender } = showComponent(<Player isOverlayShown />);
  const isEnabled = () =>
    gestures()[1]?.props.gesture.gestures.map(({ config }: { config: { enabled?: boolean } }) => config.enabled);
  expect(isEnabled()).toEqual([true, true]);
  rerender(<Player isOverlayShown ignoresBarTaps />);
  expect(isEnabled()).toEqual([true, false]);
});

test('an error is reported once, and one without a code not at all', () => {
  const report = jest.spyOn(monitoringAgent, 'recordError').mockImplementation(() => {});
  const { rerender } = showComponent(<Player errorMessage="PROFILE_BLOCK_PROGRAM_MESSAGE" />);
  expect(report).not.toHaveBeenCalled();
  rerender(<Player errorMessage="SLOW_INTERNET_ERROR" />);
  rerender(<Player errorMessage="SLOW_INTERNET_ERROR" title="Another" />);
  expect(report).toHaveBeenCalledTimes(1);
});

test('closing the player hides the controls', () => {
  const onCloseModal = jest.fn();
  showComponent(<Player onCloseModal={onCloseModal} />);
  appear();
  fireEvent.press(screen.getByTestId('player_close'));
  expect(onCloseModal).toHaveBeenCalledTimes(1);
  expect(shown()).toEqual([]);
});

test('the picture is a button: after a key, the controls appear for a while, and after a switch or a voice they stay', () => {
  showComponent(<Player />);
  appear();
  act(() => jest.advanceTimersByTime(60_000));
  expect(shown()).toEqual([]);
  const picture = screen.getByRole('button', { name: 'Picture' });
  fireEvent.press(picture, { nativeEvent: { key: 'Enter' } });
  expect(shown()).toContain('player_pause_button');
  act(() => jest.advanceTimersByTime(60_000));
  expect(shown()).toEqual([]);

  // iOS sends an event of its own, Android and browsers send a press without a key.
  for (const press of [
    () => fireEvent(picture, 'accessibilityTap'),
    () => fireEvent.press(picture, { nativeEvent: {} }),
  ]) {
    press();
    act(() => jest.advanceTimersByTime(60_000));
    expect(shown()).toContain('player_pause_button');
    press();
    expect(shown()).toEqual([]);
  }

  // After a mouse click on the picture, the Enter key presses it, too. This event has no position.
  fireEvent(screen.getByTestId('player_picture'), 'press', { key: 'Enter' });
  expect(shown()).toContain('player_pause_button');
});

test('the controls stay as long as the viewer has asked Android for', async () => {
  jest.mocked(AccessibilityInfo.getRecommendedTimeoutMillis).mockResolvedValueOnce(30_000);
  showComponent(<Player />);
  await act(async () => {});
  appear();
  act(() => jest.advanceTimersByTime(30_000));
  expect(shown()).toContain('player_pause_button');
  act(() => jest.advanceTimersByTime(1000));
  expect(shown()).toEqual([]);
});

test('while a screen reader runs, the controls stay and have names, and the slider reports and changes its position', () => {
  const [onSkipForward, onSkipBackward] = [jest.fn(), jest.fn()];
  showComponent(
    <Player
      minValue={0}
      maxValue={3600}
      animatedSharedSliderValue={{ value: 754 } as never}
      animatedElapsedTimeString={{ value: '12:34' } as never}
      onSkipForward={onSkipForward}
      onSkipBackward={onSkipBackward}
      onSkipForwardValue={10}
    />,
  );
  const setScreenReader = (isOn: boolean) =>
    act(() => {
      for (const [event, listener] of jest.mocked(AccessibilityInfo.addEventListener).mock.calls) {
        if (String(event) === 'screenReaderChanged') listener(isOn as never);
      }
    });
  setScreenReader(true);
  act(() => jest.advanceTimersByTime(600_000));
  for (const name of ['Close', 'Info', 'Pause', 'Skip forward 10 sec']) screen.getByRole('button', { name });
  expect(screen.queryByLabelText('Picture')).toBeNull();

  const slider = screen.getByRole('adjustable', { name: 'Playback position' });
  expect(slider).toHaveAccessibilityValue({ text: '12:34' });
  fireEvent(slider, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  expect([onSkipForward.mock.calls.length, onSkipBackward.mock.calls.length]).toEqual([1, 0]);

  setScreenReader(false);
  act(() => jest.advanceTimersByTime(10_000));
  expect(shown()).toEqual([]);
});
