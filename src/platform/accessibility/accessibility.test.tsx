import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Text } from 'react-native';
import { useTestProps } from './index';

function CloseButton() {
  return <Text {...useTestProps()('close_button', 'Close')}>×</Text>;
}

test('the label of an element is its test id, and its spoken name while a screen reader runs', async () => {
  render(<CloseButton />);
  await act(async () => {});
  const calls = jest.mocked(AccessibilityInfo.addEventListener).mock.calls;
  const [, onChange] = calls.find(([event]) => String(event) === 'screenReaderChanged') ?? [];
  const label = () => screen.getByTestId('close_button').props.accessibilityLabel;
  expect(label()).toBe('close_button');
  await act(async () => onChange?.(true as never));
  expect(label()).toBe('Close');
  await act(async () => onChange?.(false as never));
  expect(label()).toBe('close_button');
});
