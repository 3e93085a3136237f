import { act, fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { PlayerOverlayError } from 'src/components/player/errors/PlayerOverlayError';
import { showComponent } from 'src/components/testing/showComponent';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { useReachability } from 'src/platform/reachability';
import { PN14 } from 'src/services/errors/playerErrors';
import { selectIsVideoHintDismissed } from 'src/store/user/selectors';
import { ActionBannerNetwork } from './ActionBannerNetwork';
import { PlaybackInternetConnectionView } from './PlaybackInternetConnectionView';

jest.mock('src/platform/reachability', () => ({ useReachability: jest.fn() }));
jest.mock('react-native-gesture-handler/ReanimatedSwipeable', () => {
  const { View } = require('react-native');
  return ({ ref, ...props }: object & { ref?: unknown }) => <View {...props} />;
});

const connection = (type: 'wifi' | 'cellular' | 'none', isConnected: boolean | null = true) =>
  jest.mocked(useReachability).mockReturnValue({ type, isConnected, details: null });
const wait = (durationMs: number) => act(() => jest.advanceTimersByTime(durationMs));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('the hint about video quality', () => {
  const hint = <ActionBannerNetwork pageStyle={DEFAULT_PAGE_STYLING} />;
  const text = /adjust the video quality/;

  test('shows for five seconds on mobile data, and then never again', () => {
    connection('cellular');
    const { state, rerender } = showComponent(hint);
    wait(3000);
    connection('wifi');
    rerender(<ActionBannerNetwork pageStyle={{ ...DEFAULT_PAGE_STYLING }} />);
    expect(screen.queryByText(text)).toBeNull();
    wait(60_000);
    expect(selectIsVideoHintDismissed(state())).toBe(false);

    connection('cellular');
    rerender(hint);
    wait(4999);
    screen.getByText(text);
    wait(1);
    expect(screen.queryByText(text)).toBeNull();
    expect(selectIsVideoHintDismissed(state())).toBe(true);
  });
});

describe('errors', () => {
  test('a lost connection pauses the video, and only the user can close its dialog before it is back', () => {
    const [onConnectionLost, onCancel] = [jest.fn(), jest.fn()];
    connection('none', null);
    const view = () => (
      <PlaybackInternetConnectionView
        pageStyle={DEFAULT_PAGE_STYLING}
        onConnectionLost={onConnectionLost}
        onCancel={onCancel}
      />
    );
    const { rerender } = showComponent(view());
    wait(10);
    expect(onConnectionLost).not.toHaveBeenCalled();
    connection('none', false);
    rerender(view());
    wait(10);
    expect(onConnectionLost).toHaveBeenCalledTimes(1);
    screen.getByText('The content cannot be played');
    screen.getByText('Check your internet connection and try again.');
    fireEvent.press(screen.getByText('Try again'));
    expect(onCancel).not.toHaveBeenCalled();
    fireEvent.press(screen.getByText('OK'));
    expect(onCancel).toHaveBeenCalledTimes(1);
  });

  test('an error is a dialog if the user can try again, and otherwise a text that a screen reader announces', () => {
    const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockClear();
    const { rerender } = showComponent(<PlayerOverlayError friendlyError={PN14} />);
    screen.getByText('Connection error');
    rerender(<PlayerOverlayError friendlyError={{ errorCode: 'PN01', translationKey: 'PLAYER_ERROR_PN01' }} />);
    screen.getByText("PN01 - Content can't be played");
    rerender(<PlayerOverlayError friendlyError={{ translationKey: 'BLACKOUT_PROGRAM_MESSAGE' }} />);
    expect(screen.queryByText(/Content can't be played/)).toBeNull();
    expect(announce.mock.calls.map(([text]) => text)).toEqual([
      expect.stringMatching(/^Content can’t be played/),
      expect.stringMatching(/^The event is broadcasted/),
    ]);
  });
});
