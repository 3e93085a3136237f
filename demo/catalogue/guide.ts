import { type Channel, channels, findChannel } from './channels';
import { createRandom, pickSome } from './random';
import { type Show, showsByTheme } from './shows';

const MINUTE_MS = 60_000;
export const DAY_MS = 1440 * MINUTE_MS;
const ROUNDS_KEPT = 4000;
const MIN_OWN_SHOWS = 6;

export const CATCHUP_MS = 7 * DAY_MS;

/** Real guides overlap. On the sports channels, each programme ends only after the next one has begun. */
const overlapOf = ({ theme }: Channel) => (theme === 'sport' ? MINUTE_MS : 0);

export interface Programme {
  id: string;
  channel: Channel;
  show: Show;
  season: number;
  episode: number;
  startMs: number;
  endMs: number;
}

const rounds = new Map<string, Programme[]>();

/** Returns the minutes that a show takes, rounded up to five, so that programmes start at times like 20:05 or 20:10. */
const lengthOf = ({ minutes }: Show) => Math.max(10, Math.ceil(minutes / 5) * 5);

/**
 * Returns the shows of a channel. If there are enough, the channels of a theme share them out. Otherwise the same live
 * match could run on two channels, at different times.
 */
function showsOf({ theme, position }: Channel): Show[] {
  const shows = showsByTheme[theme];
  const sharing = channels.filter((channel) => channel.theme === theme);
  const place = sharing.findIndex((channel) => (position - channel.position) % channels.length === 0);
  const isEnough = shows.length >= MIN_OWN_SHOWS * sharing.length;
  return isEnough ? shows.filter((_, index) => index % sharing.length === place) : shows;
}

/** Returns how many minutes a channel takes to broadcast each of its shows once. */
const roundLengthOf = (channel: Channel) => showsOf(channel).reduce((minutes, show) => minutes + lengthOf(show), 0);

/** Returns when a channel's first round started. It differs between channels, so that they don't all change at once. */
const firstStartOf = ({ position }: Channel) => 35 * position;

const roundAt = (channel: Channel, minute: number) =>
  Math.floor((minute - firstStartOf(channel)) / roundLengthOf(channel));

/**
 * Creates the programmes of a round: each of the channel's shows once, in random order. A show always belongs to the
 * same half of the round. Otherwise the last show of a round could also be the first one of the next.
 */
function createRound(channel: Channel, round: number): Programme[] {
  const random = createRandom(`${channel.id} ${round}`);
  const shows = showsOf(channel);
  const halves = [0, 1].map((half) => shows.filter((_, index) => index % 2 === half));
  let endMs = (firstStartOf(channel) + round * roundLengthOf(channel)) * MINUTE_MS;
  return halves
    .flatMap((half) => pickSome(random, half, half.length))
    .map((show) => {
      const startMs = endMs;
      endMs += lengthOf(show) * MINUTE_MS;
      // With the number of the round alone, all its shows would have the same season and episode.
      const count = round + 17 * shows.indexOf(show);
      return {
        id: `air${channel.id}t${startMs / MINUTE_MS}`,
        channel,
        show,
        season: 1 + (Math.floor(count / 24) % 4),
        episode: 1 + (count % 24),
        startMs,
        endMs: endMs + overlapOf(channel),
      };
    });
}

function roundOf(channel: Channel, round: number): Programme[] {
  const key = `${channel.id} ${round}`;
  const cached = rounds.get(key);
  if (cached) return cached;
  if (rounds.size >= ROUNDS_KEPT) rounds.clear();
  const made = createRound(channel, round);
  rounds.set(key, made);
  return made;
}

/** Returns all programmes that run between two times, including those that start earlier or end later. */
export function programmesBetween(channel: Channel, startMs: number, endMs: number): Programme[] {
  if (!channel.hasEpg) return [];
  const found: Programme[] = [];
  const last = roundAt(channel, endMs / MINUTE_MS);
  for (let round = roundAt(channel, (startMs - overlapOf(channel)) / MINUTE_MS); round <= last; round += 1) {
    found.push(...roundOf(channel, round).filter((entry) => entry.endMs > startMs && entry.startMs < endMs));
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
  return channel && roundOf(channel, roundAt(channel, Number(minute))).find((programme) => programme.id === id);
}

/** All broadcasts of a show that are available for catch-up, running or coming soon, in order of time. */
export function airingsOf(showId: string, nowMs: number): Programme[] {
  return channels
    .flatMap((channel) => programmesBetween(channel, nowMs - CATCHUP_MS, nowMs + DAY_MS))
    .filter(({ show }) => show.id === showId)
    .sort((one, other) => one.startMs - other.startMs);
}
