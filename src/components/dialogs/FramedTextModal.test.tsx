import { act, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { FramedTextModal } from './FramedTextModal';

jest.mock('./WhileConnected', () => ({ WhileConnected: ({ children }: any) => children }));

test('the next text takes the focus of a screen reader from the button that was pressed', () => {
  jest.useFakeTimers();
  const focus = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent');
  const consent = (title: string) => (
    <FramedTextModal title={title} subject={title} onClose={() => {}} buttons={null} />
  );
  const { rerender } = showComponent(consent('News'));
  act(() => void jest.runAllTimers());
  focus.mockClear();
  rerender(consent('Marketing'));
  act(() => void jest.runAllTimers());
  expect(focus.mock.calls.map(([element]: any[]) => element.props.role)).toEqual(['heading']);
  screen.getByRole('heading', { name: 'Marketing' });
  jest.useRealTimers();
});
