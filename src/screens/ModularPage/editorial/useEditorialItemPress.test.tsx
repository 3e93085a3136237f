import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import * as appOpening from 'src/components/deeplinks/handleAppOpen';
import type { AppConfiguration, EditorialAction } from 'src/config/types';
import * as linking from 'src/platform/linking';
import * as navigation from 'src/services/navigation/navigation';
import { getConfigSuccess } from 'src/store/config/actions';
import { startStore } from 'src/store/testing/startStore';
import * as tracking from 'src/tracking/context/useTracking';
import { useEditorialItemPress } from './useEditorialItemPress';

const track = jest.fn();
const navigate = jest.fn();
jest.spyOn(tracking, 'useTracking').mockReturnValue(track);
const openUrl = jest.spyOn(linking, 'openUrl').mockResolvedValue();
const openApp = jest.spyOn(appOpening, 'handleAppOpen').mockResolvedValue();
const openTab = jest.spyOn(navigation, 'navigateToScreen').mockImplementation();

const pages = [
  { id: 'tab', title: 'Films' },
  { id: 'page', title: 'Action' },
  { id: 'twin', title: 'Action' },
];
const content_config = { main_menu: [{ id: 'tab', title: 'Cinema', icon: '' }], configs: pages };

beforeEach(() => jest.clearAllMocks());

function press(action: EditorialAction | null) {
  const { store, dispatch } = startStore({}, {});
  dispatch(getConfigSuccess({ content_config } as unknown as AppConfiguration));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store as never}>{children}</Provider>;
  const { result } = renderHook(() => useEditorialItemPress({ navigation: { navigate } }), { wrapper });
  result.current({ id: 'item', title: 'Look', style: { background_image: '' }, action }, 'Home', 'Gallery');
}

test.each([
  [
    'a web page',
    { type: 'DEEPLINK', url: 'https://a.example' },
    navigate,
    ['WEB', { uri: 'https://a.example', name: '' }],
  ],
  [
    "another app's address, even if it contains a web address",
    { type: 'DEEPLINK', url: 'other://open?next=https://a.example' },
    openUrl,
    ['other://open?next=https://a.example'],
  ],
  [
    'a tab with another title than its page',
    { type: 'PAGE_LINK', page_id: 'tab' },
    openTab,
    ['ROOT', { screen: 'Cinema' }],
  ],
  [
    'a page without a tab',
    { type: 'PAGE_LINK', page_id: 'page' },
    navigate,
    ['Action', { moduleConfig: pages[1], isRoot: false, name: 'Action', id: 'page' }],
  ],
  [
    'a page with the title of another one',
    { type: 'PAGE_LINK', page_id: 'twin' },
    navigate,
    ['twin', { moduleConfig: pages[2], isRoot: false, name: 'Action', id: 'twin' }],
  ],
  ['another app', { type: 'APP_LINK', package: 'com.other' }, openApp, ['com.other']],
])('an item opens %s', (_, action, opener, target) => {
  press(action);
  expect((opener as jest.Mock).mock.calls).toEqual([target]);
  expect(track).toHaveBeenCalledWith(
    'Editorial Selected',
    expect.objectContaining({ title: 'Look', screen_selected_from: 'Home', section_selected_from: 'Gallery' }),
  );
});

test.each([
  ['an address that is missing', { type: 'DEEPLINK' }, 1],
  ['a page that is gone', { type: 'PAGE_LINK', page_id: 'gone' }, 1],
  ['an action without a press', { type: 'NO_ACTION' }, 0],
  ['no action', null, 0],
])('%s opens nothing', (_, action, events) => {
  press(action);
  for (const opener of [navigate, openUrl, openApp, openTab]) expect(opener).not.toHaveBeenCalled();
  expect(track).toHaveBeenCalledTimes(events);
});
