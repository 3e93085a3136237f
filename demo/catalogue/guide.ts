import { type Channel, channels, findChannel } from './channels';
import { createRandom, pick } from './random';
import { type Show, showsByTheme } from './shows';

const MINUTE_MS = 60_000;
const DAY_MINUTES = 1440;
export const DAY_MS = DAY_MINUTES * MINUTE_MS;
const DAYS_KEPT = 800;

export const CATCHUP_MS = 7 * DAY_MS;

export interface Programme {
  id: string;
  channel: Channel;
  show: Show;
  season: number;
  episode: number;
  startMs: number;
  endMs: number;
}

const days = new Map<string, Programme[]>();

/**
 * Returns at which minute after midnight (UTC) a channel's day of programmes starts. It differs between the channels,
 * so that they don't all change programmes at once.
 */
const dayBreakOf = ({ position }: Channel) => (35 * position) % DAY_MINUTES;

const dayAt = (channel: Channel, minute: number) => Math.floor((minute - dayBreakOf(channel)) / DAY_MINUTES);

/** Creates the programmes of a channel's day. They start at multiples of five minutes and fill the whole day. */
function createDay(channel: Channel, day: number): Programme[] {
  const random = createRandom(`${channel.id} ${day}`);
  const programmes: Programme[] = [];
  const dayStartMs = (day * DAY_MINUTES + dayBreakOf(channel)) * MINUTE_MS;
  let minute = 0;
  while (minute < DAY_MINUTES) {
    const show = pick(random, showsByTheme[channel.theme]);
    const length = Math.max(10, Math.ceil(show.minutes / 5) * 5);
    const end = DAY_MINUTES - minute - length < 10 ? DAY_MINUTES : minute + length;
    const startMs = dayStartMs + minute * MINUTE_MS;
    programmes.push({
      id: `air${channel.id}t${startMs / MINUTE_MS}`,
      channel,
      show,
      season: 1 + (day % 4),
      episode: 1 + ((day * 3 + programmes.length) % 24),
      startMs,
      endMs: dayStartMs + end * MINUTE_MS,
    });
    minute = end;
  }
  return programmes;
}

function dayOf(channel: Channel, day: number): Programme[] {
  const key = `${channel.id} ${day}`;
  const known = days.get(key);
  if (known) return known;
  if (days.size >= DAYS_KEPT) days.clear();
  const made = createDay(channel, day);
  days.set(key, made);
  return made;
}

/** Returns all programmes that run between two times, including those that start earlier or end later. */
export function programmesBetween(channel: Channel, startMs: number, endMs: number): Programme[] {
  const found: Programme[] = [];
  const lastDay = dayAt(channel, endMs / MINUTE_MS);
  for (let day = dayAt(channel, startMs / MINUTE_MS); day <= lastDay; day += 1) {
    found.push(...dayOf(channel, day).filter((entry) => entry.endMs > startMs && entry.startMs < endMs));
  }
  return found;
}

/** The current programme and the next ones. */
export function programmesFrom(channel: Channel, nowMs: number, count: number): Programme[] {
  return programmesBetween(channel, nowMs, nowMs + 2 * DAY_MS).slice(0, count);
}

export function findProgramme(id: string | undefined): Programme | undefined {
  const [, channelId, minute] = /^air(\d+)t(\d{1,9})$/.exec(id ?? '') ?? [];
  const channel = findChannel(channelId);
  return channel && dayOf(channel, dayAt(channel, Number(minute))).find((programme) => programme.id === id);
}

/** All broadcasts of a show that are available for catch-up, running or coming soon, in order of time. */
export function airingsOf(showId: string, nowMs: number): Programme[] {
  return channels
    .flatMap((channel) => programmesBetween(channel, nowMs - CATCHUP_MS, nowMs + DAY_MS))
    .filter(({ show }) => show.id === showId)
    .sort((one, other) => one.startMs - other.startMs);
}
