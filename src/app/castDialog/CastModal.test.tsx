import { act, fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { cast } from 'src/platform/cast';
import { deviceInfo } from 'src/platform/device';
import { nativeModule } from 'src/platform/nativeModule';
import { isIos } from 'src/platform/os';
import { useReachability } from 'src/platform/reachability';
import { hideCastModal, logoutRequest, showCastModal } from 'src/store/user/actions';
import { CastModal } from './CastModal';

jest.mock('src/platform/reachability', () => ({ useReachability: jest.fn() }));
jest.mock('src/platform/cast', () => {
  const { simulatedCast } = jest.requireActual('src/platform/cast/simulatedCast');
  const { castHooks } = jest.requireActual('src/platform/cast/castHooks');
  const mockCast = simulatedCast(() => [{ deviceId: 'tv', friendlyName: 'Television' }]);
  return { cast: mockCast, ...castHooks(mockCast) };
});

jest.mock('src/platform/nativeModule', () => {
  const mockPicker = { showRoutePicker: jest.fn().mockRejectedValue(new Error('There is no button')) };
  return { nativeModule: (name: string) => (name === 'RARoutePickerContext' ? mockPicker : null) };
});

const setConnected = (isConnected: boolean | null) =>
  jest.mocked(useReachability).mockReturnValue({ isConnected, type: 'wifi', details: null });
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  jest.useFakeTimers();
  setConnected(true);
});
afterEach(async () => {
  await act(() => cast.endCurrentSession(true));
  jest.useRealTimers();
});

/** Opens the dialog and connects to the receiver. */
async function connect() {
  const shown = showComponent(<CastModal />, { actions: [showCastModal()] });
  await pass(0);
  fireEvent.press(screen.getByText('Television'));
  expect(shown.state().user.showCastModal).toBe(false);
  await pass(299);
  expect(cast.getCastState()).toBe('NOT_CONNECTED');
  await pass(1000);
  expect(cast.getCastState()).toBe('CONNECTED');

  const goOffline = async (whileOffline: () => Promise<void>) => {
    setConnected(false);
    shown.rerender(<CastModal />);
    await act(whileOffline);
    setConnected(true);
    shown.rerender(<CastModal />);
    await pass(1000);
  };
  return { ...shown, goOffline };
}

test('the phone reconnects to the receiver when the network returns, but not after the user has disconnected', async () => {
  const { dispatch, goOffline } = await connect();
  await goOffline(() => cast.endCurrentSession(false));
  expect(cast.getCurrentSession()?.device.deviceId).toBe('tv');

  await dispatch(showCastModal());
  await pass(0);
  fireEvent.press(screen.getByText('Disconnect'));
  await pass(0);
  await goOffline(async () => {});
  expect(cast.getCurrentSession()).toBeNull();
});

test.each([
  ['media from this phone stops when the session ends', deviceInfo.uniqueId, true],
  ['media from another phone continues when the session ends', 'another', false],
])('%s', async (_fact, deviceId, isOver) => {
  const { dispatch } = await connect();
  const { client } = cast.getCurrentSession()!;
  await client.loadMedia({ mediaInfo: { contentId: '1', metadata: { title: 'Film' }, customData: { deviceId } } });
  await dispatch(showCastModal());
  await pass(0);
  expect(screen.getByText('Film')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Stop casting'));
  await pass(0);
  expect((await client.getMediaStatus()) === null).toBe(isOver);
  await client.stop();
});

test('the dialog stays hidden until the connection is known', async () => {
  setConnected(null);
  showComponent(<CastModal />, { actions: [showCastModal()] });
  await pass(0);
  expect(screen.queryByText('Television')).toBeNull();
});

test('the list of receivers is requested each time the dialog opens, because an event may have been missed', async () => {
  const { dispatch } = showComponent(<CastModal />, { actions: [showCastModal()] });
  await pass(0);
  expect(screen.getByText('Television')).toBeOnTheScreen();
  await dispatch(hideCastModal());
  jest.spyOn(cast, 'getDevices').mockResolvedValueOnce([]);
  await dispatch(showCastModal());
  await pass(0);
  expect(screen.queryByText('Television')).toBeNull();
});

test('logging out stops the receiver’s media', async () => {
  const { dispatch } = await connect();
  const { client } = cast.getCurrentSession()!;
  await client.loadMedia({ mediaInfo: { contentId: '1', customData: { deviceId: deviceInfo.uniqueId } } });
  await dispatch(logoutRequest());
  await pass(0);
  expect([cast.getCurrentSession(), await client.getMediaStatus()]).toEqual([null, null]);
});

if (isIos()) {
  test('the AirPlay picker opens after the dialog has closed, and its errors are ignored', async () => {
    const { showRoutePicker } = nativeModule<{ showRoutePicker: jest.Mock }>('RARoutePickerContext')!;
    const { state } = showComponent(<CastModal />, { actions: [showCastModal()] });
    await pass(0);
    fireEvent.press(screen.getByText('AirPlay'));
    expect(state().user.showCastModal).toBe(false);
    await pass(499);
    expect(showRoutePicker).not.toHaveBeenCalled();
    await pass(1);
    expect(showRoutePicker.mock.calls).toEqual([[{ prioritizesVideoDevices: true }]]);
  });
}
