import { act, fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { SearchModularScreen } from './SearchModularScreen';

jest.mock('src/store/config/selectors', () => {
  return {
    ...jest.requireActual('src/store/config/selectors'),
    selectPageConfigByIntent: (intent: string) => {
      const page = { modules: [{ id: intent, module: 'STRIPE', type: 'PORTRAIT' }] };
      return () => page;
    },
  };
});
const mockSearched: (string | undefined)[] = [];
jest.mock('../ModularPage/ModuleRow', () => ({
  ModuleRow: ({ module, searchTerm }: { module: { id: string }; searchTerm?: string }) => {
    mockSearched.push(searchTerm && `${module.id} ${searchTerm}`);
    return null;
  },
}));

const navigation = {
  navigate: jest.fn(),
  goBack: jest.fn(),
  canGoBack: () => true,
  isFocused: () => true,
  reset: jest.fn(),
};

test('a term is searched when typing has paused, and a short one with the search key', () => {
  jest.useFakeTimers();
  showComponent(<SearchModularScreen navigation={navigation} route={{ params: undefined }} />);
  const field = screen.getByTestId('search_screen_search_input');
  const type = (text: string) => fireEvent.changeText(field, text);
  const searched = () => mockSearched.at(-1);

  type('fjo');
  type('fjord');
  expect(searched()).toBeUndefined();
  act(() => jest.advanceTimersByTime(1000));
  expect(searched()).toBe('SEARCH fjord');

  type('ø');
  act(() => jest.advanceTimersByTime(1000));
  expect(searched()).toBe('SEARCH fjord');
  fireEvent(field, 'submitEditing');
  expect(searched()).toBe('SEARCH ø');

  type('');
  act(() => jest.advanceTimersByTime(1000));
  expect(searched()).toBeUndefined();
});
