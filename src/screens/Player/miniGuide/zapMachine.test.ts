import type { NowNextData } from 'src/services/content/types';
import { initialZapState, type ZapCommand, type ZapEvent, zapTransition } from './zapMachine';

const NOW = 1_700_000_000;
const aChannel = (id: number, nowEndsAt = NOW + 600) =>
  ({
    channel_id: `${id}`,
    now: { id: `now ${id}`, channel_id: `${id}`, air_time_end: nowEndsAt },
    next: { id: `next ${id}`, channel_id: `${id}` },
  }) as NowNextData;
const withoutProgrammes = { channel_id: '8' } as NowNextData;
const channels = [0, 1, 2, 3, 4, 5, 6, 7].map((id) => aChannel(id));

/** The guide over channel 4 of a list, after some events; tells what it has ordered. */
function after(events: ZapEvent[], items: NowNextData[] = channels) {
  const listed: ZapEvent = { type: 'listed', items };
  return [listed, ...events].reduce<{
    channel: string;
    plays: string[];
    orders: ZapCommand['type'][];
    state: ReturnType<typeof initialZapState>;
  }>(
    ({ state, plays, orders }, event) => {
      const next = zapTransition(state, event);
      return {
        state: next.state,
        channel: next.state.currentChannelId,
        plays: [
          ...plays,
          ...next.commands.flatMap((command) => (command.type === 'play' ? [command.programme.id!] : [])),
        ],
        orders: [...orders, ...next.commands.map(({ type }) => type)],
      };
    },
    { state: initialZapState('4'), channel: '', plays: [], orders: [] },
  );
}
const next: ZapEvent = { type: 'flung', step: 1 };
const previous: ZapEvent = { type: 'flung', step: -1 };
const settled: ZapEvent = { type: 'flingSettled', nowMs: NOW * 1000 };
const up: ZapEvent = { type: 'sheetMoved', isUp: true };
const tap = (id: number): ZapEvent => ({ type: 'tileTapped', channel: aChannel(id), nowMs: NOW * 1000 });

const linked: ZapEvent = { type: 'channelChanged', channelId: '1' };

/** As after a page that failed to be brought up to date: it has lost its channels. */
const without = (...lost: number[]): ZapEvent => ({
  type: 'listed',
  items: channels.filter((_, id) => !lost.includes(id)),
});

test.each<[string, ZapEvent[], string[], number]>([
  ['three quick flings change the channel once', [next, next, next, settled], ['now 7'], 7],
  ['a fling back goes to the channel before', [previous, settled], ['now 3'], 3],
  ['flings there and back leave the channel alone', [next, previous, settled], [], 4],
  ['so do those that end where the last ones did', [next, settled, next, previous, settled], ['now 5'], 5],
  ['behind the last channel there is none', [next, next, next, next, settled], ['now 7'], 7],
  ['a tile plays when the sheet is up', [up, tap(2)], ['now 2'], 2],
  ['but not when it is down', [tap(2)], [], 4],
  ['the second half of a double tap, which meets a neighbour, plays nothing', [up, tap(2), tap(3)], ['now 2'], 2],
  ['back to the first channel from a tapped one', [up, tap(5), previous, settled], ['now 5', 'now 4'], 4],
  [
    'back to a flung one from a tapped one',
    [next, settled, up, tap(6), previous, settled],
    ['now 5', 'now 6', 'now 5'],
    5,
  ],
  ['a tap outruns a fling', [next, up, tap(2), settled], ['now 2'], 2],
  ['a channel that came by a link has neighbours of its own', [linked, next, settled], ['now 2'], 2],
  ['the playing channel’s own tile plays nothing', [up, tap(4)], [], 4],
  ['the next channel stays the next when others are lost', [without(0, 1, 2), next, settled], ['now 5'], 5],
  ['a channel that is lost itself has no neighbours', [without(3, 4, 5), next, settled], [], 4],
])('%s', (_fact, events, plays, channel) => {
  expect(after(events)).toMatchObject({ plays, channel: `${channel}` });
});

test('each fling that moves on is timed and shows the controls; a tap that was meant folds the sheet', () => {
  const perFling = ['startZapTiming', 'settleFling', 'showControls'];
  expect(after([next, next, next, next]).orders).toEqual([...perFling, ...perFling, ...perFling]);
  expect(after([up, tap(4)]).orders).toEqual(['collapse']);
  expect(after([up, tap(1)]).orders).toEqual(['play', 'collapse']);
});

test('an old list plays what has begun since, and a channel without programmes nothing', () => {
  const items = [...channels.slice(0, 5), aChannel(5, NOW - 60), withoutProgrammes];
  expect(after([next, settled], items).plays).toEqual(['next 5']);
  expect(after([next, next, settled], items).plays).toEqual([]);
  const onOther: ZapEvent = { type: 'tileTapped', channel: withoutProgrammes, nowMs: NOW * 1000 };
  expect(after([up, onOther], items)).toMatchObject({ plays: [], channel: '4' });
});
