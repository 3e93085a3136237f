import { fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import type { GuideProgram } from '../model/gridCells';
import type { GuideChannel } from '../model/guideRecords';
import { ChannelCell } from './ChannelCell';
import { GapCell } from './GapCell';
import { ProgramCell } from './ProgramCell';

const pageStyle = { isDefault: true, increasedTopMargin: false };
const channel = { id: '1', name: 'Kysten', extra: { position: 3, isFavorite: false } } as GuideChannel;
const program = { id: 'film', channelId: '1', title: 'Isfjorden', startTime: 0, endTime: 7_200_000 } as GuideProgram;

test('VoiceOver also presses cells of the guide whose middle isn’t on the screen', () => {
  const onPress = jest.fn();
  showComponent(
    <>
      <ChannelCell channel={channel} pageStyle={pageStyle} onPlay={onPress} onFavoriteChange={onPress} />
      <GapCell cellId="gap" onPress={onPress} />
      <ProgramCell program={program} live={false} selected={false} handlePress={onPress} />
    </>,
  );
  const cells = [...screen.getAllByRole('button'), screen.getByRole('switch')];
  for (const cell of cells) fireEvent(cell, 'accessibilityTap', { currentTarget: cell });
  expect(onPress.mock.calls).toEqual([['1'], [expect.anything()], [program], ['1', true]]);
});
