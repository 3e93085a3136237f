import type { NowNextData } from 'src/services/content/types';
import { initialZapState, type ZapCommand, type ZapEvent, zapTransition } from './zapMachine';

const NOW = 1_700_000_000;
const aChannel = (id: number, nowEndsAt = NOW + 600) =>
  ({
    channel_id: `${id}`,
    now: { id: `now ${id}`, channel_id: `${id}`, air_time_end: nowEndsAt },
    next: { id: `next ${id}`, channel_id: `${id}` },
  }) as NowNextData;
const channels = [0, 1, 2, 3, 4, 5, 6, 7].map((id) => aChannel(id));

/** Sends the events to a guide that opens while channel 4 plays. Returns its state and its commands. */
function after(events: ZapEvent[], items: NowNextData[] = channels) {
  const listed: ZapEvent = { type: 'listed', items };
  return [listed, ...events].reduce<{
    channel: string;
    plays: string[];
    commands: ZapCommand['type'][];
    state: ReturnType<typeof initialZapState>;
  }>(
    ({ state, plays, commands }, event) => {
      const next = zapTransition(state, event);
      return {
        state: next.state,
        channel: next.state.currentChannelId,
        plays: [
          ...plays,
          ...next.commands.flatMap((command) => (command.type === 'play' ? [command.program.id!] : [])),
        ],
        commands: [...commands, ...next.commands.map(({ type }) => type)],
      };
    },
    { state: initialZapState('4'), channel: '', plays: [], commands: [] },
  );
}
const next: ZapEvent = { type: 'flung', step: 1 };
const previous: ZapEvent = { type: 'flung', step: -1 };
const settled: ZapEvent = { type: 'flingSettled', nowMs: NOW * 1000 };
const up: ZapEvent = { type: 'sheetMoved', isUp: true };
const tap = (id: number): ZapEvent => ({ type: 'tileTapped', channel: aChannel(id), nowMs: NOW * 1000 });

const linked: ZapEvent = { type: 'channelChanged', channelId: '1' };

/** Returns an event with a list that lacks these channels, as after a page has failed to update. */
const without = (...lost: number[]): ZapEvent => ({
  type: 'listed',
  items: channels.filter((_, id) => !lost.includes(id)),
});

test.each<[string, ZapEvent[], string[], number]>([
  ['three quick flings change the channel once', [next, next, next, settled], ['now 7'], 7],
  ['a fling back plays the previous channel', [previous, settled], ['now 3'], 3],
  ['a fling forward and one back do not change the channel', [next, previous, settled], [], 4],
  [
    'flings that end on the playing channel do not start it again',
    [next, settled, next, previous, settled],
    ['now 5'],
    5,
  ],
  ['flings beyond the last channel play the last channel', [next, next, next, next, settled], ['now 7'], 7],
  ['a tapped tile plays when the sheet is up', [up, tap(2)], ['now 2'], 2],
  ['a tapped tile does not play when the sheet is down', [tap(2)], [], 4],
  ['the second tap of a double tap, which hits the next tile, plays nothing', [up, tap(2), tap(3)], ['now 2'], 2],
  [
    'a fling back after a tap plays the channel before the tapped one',
    [up, tap(5), previous, settled],
    ['now 5', 'now 4'],
    4,
  ],
  [
    'a fling, a tap and a fling back change the channel three times',
    [next, settled, up, tap(6), previous, settled],
    ['now 5', 'now 6', 'now 5'],
    5,
  ],
  ['a tap replaces a fling that has not changed the channel yet', [next, up, tap(2), settled], ['now 2'], 2],
  ['a fling after a link starts from the channel that the link has opened', [linked, next, settled], ['now 2'], 2],
  ['a tap on the playing channel does not start it again', [up, tap(4)], [], 4],
  [
    'a fling finds the next channel even if other channels are missing',
    [without(0, 1, 2), next, settled],
    ['now 5'],
    5,
  ],
  [
    'after the chosen channel has disappeared, a fling starts from the one that plays',
    [next, without(5), settled, next, settled],
    ['now 6'],
    6,
  ],
  ['a fling does nothing if the playing channel is missing', [without(3, 4, 5), next, settled], [], 4],
])('%s', (_fact, events, plays, channel) => {
  expect(after(events)).toMatchObject({ plays, channel: `${channel}` });
});

test('each fling to another channel starts the timing and shows the controls, and a tap closes the sheet', () => {
  const perFling = ['startZapTiming', 'settleFling', 'showControls'];
  expect(after([next, next, next, next]).commands).toEqual([...perFling, ...perFling, ...perFling]);
  expect(after([up, tap(4)]).commands).toEqual(['collapse']);
  expect(after([up, tap(1)]).commands).toEqual(['play', 'collapse']);
});

test('plays the current programme of an old list', () => {
  expect(after([next, settled], channels.with(5, aChannel(5, NOW - 60))).plays).toEqual(['next 5']);
});

test('plays a channel without programmes, and the next fling continues from there', () => {
  const withoutPrograms: NowNextData = { channel_id: '5', now: {}, next: {}, future: {} };
  const items = channels.with(5, withoutPrograms);
  expect(after([next, settled], items).commands.at(-1)).toBe('playChannel');
  expect(after([next, settled, next, settled], items).plays).toEqual(['now 6']);
  const onTile: ZapEvent = { type: 'tileTapped', channel: withoutPrograms, nowMs: NOW * 1000 };
  expect(after([up, onTile], items)).toMatchObject({ commands: ['playChannel', 'collapse'], channel: '5' });
});
