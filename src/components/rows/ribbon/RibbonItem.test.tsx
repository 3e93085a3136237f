import { act, fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import * as accessibility from 'src/platform/accessibility';
import * as reachability from 'src/platform/reachability';
import { RibbonItem } from './RibbonItem';

const film = { id: 'film', type: 'other', item_type: 'VOD', title: 'Isfjorden' };
const tile = <RibbonItem item={film} index={0} pageStyle={DEFAULT_PAGE_STYLING} isContinueWatching testID="card_0" />;

test('a screen reader gets the button within a tile as an action of the tile', () => {
  jest.spyOn(accessibility, 'useScreenReader').mockReturnValue(true);
  jest
    .spyOn(reachability, 'useReachability')
    .mockReturnValue({ isConnected: true, type: 'wifi', details: null } as never);
  showComponent(tile);
  const [action] = screen.getByTestId('card_0').props.accessibilityActions;
  const buttons = screen.getAllByRole('button').length;
  act(() => {
    fireEvent(screen.getByTestId('card_0'), 'accessibilityAction', { nativeEvent: { actionName: action.name } });
  });
  expect(screen.getAllByRole('button').length).toBeGreaterThan(buttons);
});
