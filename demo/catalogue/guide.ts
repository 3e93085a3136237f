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

/** Programmes begin on five minutes and fill the day from midnight to midnight, UTC. */
function createDay(channel: Channel, day: number): Programme[] {
  const random = createRandom(`${channel.id} ${day}`);
  const programmes: Programme[] = [];
  let minute = 0;
  while (minute < DAY_MINUTES) {
    const show = pick(random, showsByTheme[channel.theme]);
    const length = Math.max(10, Math.ceil(show.minutes / 5) * 5);
    const end = DAY_MINUTES - minute - length < 10 ? DAY_MINUTES : minute + length;
    const startMs = day * DAY_MS + minute * MINUTE_MS;
    programmes.push({
      id: `air${channel.id}t${startMs / MINUTE_MS}`,
      channel,
      show,
      season: 1 + (day % 4),
      episode: 1 + ((day * 3 + programmes.length) % 24),
      startMs,
      endMs: day * DAY_MS + end * MINUTE_MS,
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

/** What runs at any moment of the window, the programmes cut by its ends included. */
export function programmesBetween(channel: Channel, startMs: number, endMs: number): Programme[] {
  const found: Programme[] = [];
  for (let day = Math.floor(startMs / DAY_MS); day * DAY_MS < endMs; day += 1) {
    found.push(...dayOf(channel, day).filter((entry) => entry.endMs > startMs && entry.startMs < endMs));
  }
  return found;
}

/** The programme on air and the ones after it. */
export function programmesFrom(channel: Channel, nowMs: number, count: number): Programme[] {
  return programmesBetween(channel, nowMs, nowMs + 2 * DAY_MS).slice(0, count);
}

export function findProgramme(id: string | undefined): Programme | undefined {
  const [, channelId, minute] = /^air(\d+)t(\d{1,9})$/.exec(id ?? '') ?? [];
  const channel = findChannel(channelId);
  const day = Math.floor(Number(minute) / DAY_MINUTES);
  return channel && dayOf(channel, day).find((programme) => programme.id === id);
}

/** Every airing of a show that can be watched now or is still to come, the next ones first in time. */
export function airingsOf(showId: string, nowMs: number): Programme[] {
  return channels
    .flatMap((channel) => programmesBetween(channel, nowMs - CATCHUP_MS, nowMs + DAY_MS))
    .filter(({ show }) => show.id === showId)
    .sort((one, other) => one.startMs - other.startMs);
}
