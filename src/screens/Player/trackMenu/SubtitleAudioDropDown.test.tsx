import { fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { SubtitleAudioDropDown } from './SubtitleAudioDropDown';

test('a screen reader finds a button that closes the menu, and a tap beside the rows closes it, too', () => {
  const onClose = jest.fn();
  showComponent(
    <SubtitleAudioDropDown isVisible onClose={onClose} onAudioTrackPress={() => {}} onTextTrackPress={() => {}} />,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(onClose).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByRole('heading', { name: 'Subtitles' }));
  expect(onClose).toHaveBeenCalledTimes(2);
});
