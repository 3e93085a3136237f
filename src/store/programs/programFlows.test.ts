import { getFullDayPrograms } from '../epgPrograms/actions';
import { dayKey } from '../epgPrograms/dayKey';
import { selectEpgProgramsByDate, selectGuideDay } from '../epgPrograms/selectors';
import { setActiveProfile } from '../profiles/actions';
import { type FakeResponse, startStore } from '../testing/startStore';
import { logoutSuccess } from '../user/actions';
import { getPrograms, getProgramsSuccess } from './actions';
import { findProgram } from './findProgram';
import { selectLatestRectangle, selectProgramsRectangles } from './selectors';
import type { ProgramsByChannels, programsRectangle } from './types';
import { windowOfDay } from './windowOfDay';

const HOUR = 3_600_000;
const today = (hour: number, minute = 0) => new Date(2026, 2, 10, hour, minute).getTime();
const routes = { Tv: { epg_list: '/epg' } };
const program = (airingId: string, channelId: string) => ({ airingId, channelId, itemType: 'EPG' });
const response: FakeResponse = {
  body: { items: [program('news', 'nrk'), program('film', 'tv2'), program('sport', 'nrk')], resultCount: 3 },
};
const idsOf = (programs: ProgramsByChannels = {}) =>
  Object.fromEntries(Object.entries(programs).map(([channel, list]) => [channel, list.map(({ id }) => id)]));

const settle = () => jest.advanceTimersByTimeAsync(0);
beforeEach(() => {
  jest.useFakeTimers({ now: today(20, 15) });
});
afterEach(() => jest.useRealTimers());

test.each([
  ['a window contains its start', today(6), 6, [6, 12]],
  ['the end of a window belongs to the next one', today(12), 6, [12, 18]],
  ['the last window may end tomorrow', today(23), 5, [20, 25]],
])('%s', (_case, timeMs, lengthHours, [start = 0, end = 0]) => {
  const window = windowOfDay(timeMs, lengthHours * HOUR, today(20));
  expect(window).toMatchObject({ startTime: today(start), endTime: today(end), prevEndTime: today(start) });
});

test('only today has windows', () => {
  expect(windowOfDay(today(-1), 6 * HOUR, today(20))).toBeUndefined();
  expect(windowOfDay(today(24), 6 * HOUR, today(20))).toBeUndefined();
});

test('a window is requested with the profile’s limits, and contains its programmes by channel', async () => {
  const { dispatch, state, sent } = startStore(routes, { '/epg': () => response });
  const onSuccess = jest.fn();
  dispatch(setActiveProfile({ id: 'kid', name: 'Kid', parentalLevel: 7, kids: true }));
  dispatch(getPrograms(Date.now(), ['nrk', 'tv2'], { onSuccess }));
  await settle();
  expect(sent).toHaveLength(1);
  expect(sent[0]?.query).toMatchObject({
    startTs: String(today(18)),
    endTs: String(today(24)),
    channelIds: 'nrk,tv2',
    parentalLevel: '7',
    kids: 'true',
  });
  expect(sent[0]?.authorization).toBeUndefined();
  const latest = selectLatestRectangle(state());
  expect(idsOf(latest?.programsByChannels)).toEqual({ nrk: ['news', 'sport'], tv2: ['film'] });
  expect(onSuccess).toHaveBeenCalledWith(latest);
});

test('no request is sent without channels or for another day, and a failed one changes no window', async () => {
  const { dispatch, state, sent } = startStore(routes, { '/epg': () => ({ status: 500 }) });
  const callbacks = { onSuccess: jest.fn(), onFailure: jest.fn() };
  dispatch(getPrograms(Date.now(), [], callbacks), getPrograms(Date.now(), [''], callbacks));
  dispatch(getPrograms(today(30), ['nrk'], callbacks), getFullDayPrograms(new Date(), []));
  await settle();
  expect(sent).toEqual([]);
  dispatch(getPrograms(Date.now(), ['nrk'], callbacks));
  await settle();
  expect(sent).toHaveLength(1);
  expect(selectProgramsRectangles(state())).toEqual([]);
  expect(callbacks.onSuccess).not.toHaveBeenCalled();
});

test('only the two latest windows stay in memory, and loading one channel doesn’t change the others', () => {
  const { dispatch, state } = startStore(routes, {});
  const aWindow = (startHour: number, programsByChannels: ProgramsByChannels = {}): programsRectangle => ({
    prevStartTime: today(startHour - 6),
    prevEndTime: today(startHour),
    startTime: today(startHour),
    endTime: today(startHour + 6),
    programsByChannels,
  });
  const starts = () => selectProgramsRectangles(state()).map(({ startTime }) => startTime);
  dispatch(getProgramsSuccess(aWindow(12, { nrk: [{ id: 'old' }], tv2: [{ id: 'film' }] })));
  dispatch(getProgramsSuccess(aWindow(6)), getProgramsSuccess(aWindow(12, { nrk: [{ id: 'new' }] })));
  expect(starts()).toEqual([today(6), today(12)]);
  expect(idsOf(selectLatestRectangle(state())?.programsByChannels)).toEqual({ nrk: ['new'], tv2: ['film'] });
  dispatch(getProgramsSuccess(aWindow(18)), getProgramsSuccess(aWindow(0)));
  expect(starts()).toEqual([today(12), today(18)]);
  dispatch(logoutSuccess());
  expect(starts()).toEqual([]);
});

test('a channel’s current programme is found in the windows, or the missing window is named', () => {
  const news = { id: 'news', air_time_start: today(17) / 1000, air_time_end: today(19) / 1000 };
  const aWindow = (startHour: number, programsByChannels: ProgramsByChannels): programsRectangle => ({
    ...windowOfDay(today(startHour), 6 * HOUR, today(20))!,
    programsByChannels,
  });
  const evening = aWindow(18, { nrk: [] });
  const at = (hour: number, windows: programsRectangle[], channel = 'nrk') =>
    findProgram(windows, channel, today(hour));
  expect(at(18, [])).toEqual({ loadFrom: today(18) });
  expect(at(18, [evening], 'tv2')).toEqual({ loadFrom: today(18) });
  expect(at(18, [evening])).toEqual({ loadFrom: today(12) });
  const both = [aWindow(12, { nrk: [news] }), evening];
  expect([at(17, both), at(18, both), at(19, both)]).toEqual([{ program: news }, { program: news }, {}]);
  const late = { id: 'late', air_time_start: today(-1) / 1000, air_time_end: today(1) / 1000 };
  const night = aWindow(0, { nrk: [] });
  const yesterdays = { ...night, startTime: today(-6), endTime: today(0), programsByChannels: { nrk: [late] } };
  expect([at(0, [night]), at(0, [yesterdays, night])]).toEqual([{}, { program: late }]);
});

test('a whole day contains every requested channel, and a logout doesn’t delete it', async () => {
  const { dispatch, state, sent } = startStore(routes, { '/epg': () => response });
  const midnight = new Date(today(0));
  dispatch(getFullDayPrograms(midnight, ['nrk', 'empty']));
  await settle();
  dispatch(logoutSuccess());
  expect(sent).toMatchObject([{ query: { startTs: String(today(0)), endTs: String(today(24) - 1) } }]);
  const day = selectEpgProgramsByDate(state())[dayKey(midnight)];
  expect(idsOf(day?.programsByChannels)).toEqual({ nrk: ['news', 'sport'], empty: [], tv2: ['film'] });
});

test('only the three days that were loaded last stay in memory', async () => {
  const { dispatch, state } = startStore(routes, { '/epg': () => response });
  for (const day of [0, 1, 2, 0, 3]) {
    dispatch(getFullDayPrograms(new Date(today(24 * day)), ['nrk']));
    await settle();
  }
  expect([0, 1, 2, 3].filter((day) => selectGuideDay(today(24 * day))(state()))).toEqual([0, 2, 3]);
});

test('a stored day is not shown to a viewer with other limits', async () => {
  const { dispatch, state } = startStore(routes, { '/epg': () => response });
  dispatch(setActiveProfile({ id: 'parent', name: 'Parent', parentalLevel: 18 }));
  dispatch(getFullDayPrograms(new Date(today(0)), ['nrk']));
  await settle();
  expect(selectGuideDay(today(14))(state())).toBeDefined();
  dispatch(setActiveProfile({ id: 'kid', name: 'Kid', parentalLevel: 7, kids: true }));
  expect(selectGuideDay(today(14))(state())).toBeUndefined();
});

test('the key of a day is its UTC date', () => {
  expect(dayKey(new Date('2026-03-10T00:00:00+01:00'))).toBe('2026-03-09');
});
