/*
 * Opens, covers and closes modals by rendering again with another list of names, and checks what
 * is on the screen after each step. The tests run against whichever implementation `isIos()`
 * selects, and the last two exist only on iOS.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Modal, Text } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { isIos } from '../os';
import { FullScreenModal } from './';

const presented = () => screen.UNSAFE_queryAllByType(Modal).length;

/**
 * Its count would start again at 0 if the modal around it were mounted anew.
 */
function Counter() {
  const [presses, setPresses] = useState(0);
  return <Text onPress={() => setPresses(presses + 1)}>{`pressed ${presses}`}</Text>;
}
/**
 * The name is the key, so a modal that is in two successive lists stays mounted.
 */
const Modals = ({ open }: { open: string[] }) =>
  open.map((name) => (
    <FullScreenModal key={name}>
      <Text>{name}</Text>
      <Counter />
    </FullScreenModal>
  ));

// After its title, each row lists the names that are open at each step. In the second row, a
// single render removes `question` and adds `failure`.
test.each<[string, ...string[][]]>([
  ['while another is open', ['question'], ['question', 'failure']],
  ['as another closes', ['question'], ['failure']],
  ['again, right after it was closed', ['failure'], [], ['failure']],
])('a modal that opens %s is shown', (_order, ...steps) => {
  render(<Modals open={[]} />);
  for (const open of steps) {
    screen.rerender(<Modals open={open} />);
    expect(screen.queryAllByText(/question|failure/).map((text) => text.props.children)).toEqual(open);
    // On iOS, our modal must not use React Native's `Modal`, because iOS shows only one of those at a time and drops
    // all others.
    expect(presented()).toBe(isIos() ? 0 : open.length);
  }
});

test('a modal keeps its state while another one covers it', () => {
  render(<Modals open={['entry']} />);
  fireEvent.press(screen.getByText('pressed 0'));
  screen.rerender(<Modals open={['entry', 'failure']} />);
  screen.rerender(<Modals open={['entry']} />);
  // This is the assertion: `getByText` throws if the counter has lost its press.
  screen.getByText('pressed 1');
});

test('a modal calls onShow once when it appears, and never while it is hidden', () => {
  const onShow = jest.fn();
  const modalIf = (visible: boolean) => (
    <FullScreenModal visible={visible} onShow={onShow}>
      <Text>entry</Text>
    </FullScreenModal>
  );
  render(modalIf(false));
  expect(screen.queryByText('entry')).toBeNull();
  screen.rerender(modalIf(true));
  // The modal is already visible, so this render must not call `onShow` again.
  screen.rerender(modalIf(true));
  // On Android, the `Modal` sends this event.
  if (!isIos()) fireEvent(screen.getByText('entry'), 'show');
  expect(onShow).toHaveBeenCalledTimes(1);
});

if (isIos()) {
  test('the gesture with which VoiceOver goes back closes a modal', () => {
    const onRequestClose = jest.fn();
    render(
      <FullScreenModal onRequestClose={onRequestClose}>
        <Text>entry</Text>
      </FullScreenModal>,
    );
    fireEvent(screen.getByText('entry'), 'accessibilityEscape');
    expect(onRequestClose).toHaveBeenCalledTimes(1);
  });

  test('a modal captures touches outside its native overlay, so that lists inside it can scroll', () => {
    render(<Modals open={['description']} />);
    // Climbs from the text to the nearest ancestor that claims the touch. The overlay has to be
    // found below that view, which proves that the view isn't inside the overlay.
    let holder = screen.getByText('description').parent;
    while (holder && !holder.props.onStartShouldSetResponder?.()) holder = holder.parent;
    expect(holder?.findAllByType(FullWindowOverlay)).toHaveLength(1);
  });
}
