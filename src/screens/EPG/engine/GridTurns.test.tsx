import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Pressable } from 'react-native';
import type { GuideProgram } from '../model/gridCells';
import { EPGGrid } from './EPGGrid';
import { useGridTurns } from './GridTurns';

const HOUR = 3_600_000;
const channels = Array.from({ length: 40 }, (_, index) => ({ id: `channel ${index}` }));
const programs = Object.fromEntries(
  channels.map(({ id }) => [
    id,
    Array.from({ length: 24 }, (_, hour) => ({
      id: `${id} at ${hour}`,
      channelId: id,
      startTime: hour * HOUR,
      endTime: (hour + 1) * HOUR,
    })),
  ]),
);

const Channel = ({ id }: { id: string }) => <Pressable {...useGridTurns(id)} aria-label={id} />;
const Programme = ({ id, channelId }: GuideProgram) => <Pressable {...useGridTurns(channelId, id)} aria-label={id} />;

const config = { hourWidth: 200, channelWidth: 100, rowHeight: 48, padding: 2, timebarHeight: 48 };

function showGrid() {
  render(
    <EPGGrid
      config={config}
      channels={channels}
      programs={programs}
      startTime={0}
      renderChannelCell={(channel) => <Channel {...channel} />}
      renderProgramCell={(program) => <Programme {...program} />}
      renderHourCell={() => null}
      renderMissingDataCell={() => null}
      renderLoadingRow={() => null}
      renderNoDataRow={() => null}
    />,
  );
}

/** First the grid renders the cells that have come into view. Only then one of them can take the focus. */
async function settle() {
  for (const _step of ['render', 'focus']) await act(async () => void jest.advanceTimersByTime(500));
}

test('a screen reader scrolls the grid by actions, and its focus moves along', async () => {
  jest.useFakeTimers();
  const focus = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent');
  /** The name of the element with the focus. It loses the focus if it is replaced by another element. */
  const focused = () => {
    const element = focus.mock.lastCall?.[0] as any;
    return screen.UNSAFE_root.findAll(({ instance }) => instance === element)[0]?.props.accessibilityLabel;
  };
  const turn = async (from: string, actionName: 'next' | 'previous') => {
    fireEvent(screen.getByLabelText(from), 'accessibilityAction', { nativeEvent: { actionName } });
    await settle();
    return focused();
  };
  showGrid();
  const view = screen.UNSAFE_root.findAll(({ props, type }) => typeof type === 'string' && props.onLayout);
  for (const element of view)
    fireEvent(element, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 400, height: 500 } } });
  await settle();
  expect(await turn('channel 2', 'next')).toBe('channel 12');
  expect(await turn('channel 12', 'previous')).toBe('channel 2');
  expect(await turn('channel 2 at 1', 'previous')).toBe('channel 2 at 1');
  expect(await turn('channel 2 at 1', 'next')).toBe('channel 2 at 2');
  expect(await turn('channel 2 at 3', 'next')).toBe('channel 2 at 4');
  jest.useRealTimers();
});
