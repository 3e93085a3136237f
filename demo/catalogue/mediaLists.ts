import { channels, type Theme } from './channels';
import { DAY_MS, programmesBetween, programmesFrom } from './guide';
import { filmItems, type Item, seriesItems, titleOf } from './items';
import { createRandom, pickSome } from './random';

const everyNth = (items: Item[], step: number, from: number) =>
  items.filter((_, index) => index % step === from % step);

const ofGenre = (items: Item[], genre: string) => items.filter((item) => titleOf(item).genres.includes(genre));

const newestFirst = (items: Item[]) => [...items].sort((one, other) => titleOf(other).year - titleOf(one).year);

/** Shuffles the items, so that rows don't all start with the same titles. */
const shuffled = (seed: string, items: Item[]) => pickSome(createRandom(seed), items, items.length);

/**
 * Moves titles for children to the end. Kids profiles only see titles for children, so this makes no difference to
 * them.
 */
const childrenLast = (items: Item[]) =>
  [...items].sort((one, other) => Number(titleOf(one).kids) - Number(titleOf(other).kids));

const isRental = (item: Item) => item.kind === 'film' && item.film.rental;

const included = filmItems.filter((item) => !isRental(item));
const rentals = filmItems.filter(isRental);

const mixed = (one: Item[], other: Item[]) =>
  one.flatMap((item, index) => (other[index] ? [item, other[index]] : [item]));

const onAir = (theme: Theme, nowMs: number): Item[] =>
  channels
    .filter((channel) => channel.theme === theme)
    .flatMap((channel) => programmesFrom(channel, nowMs, 3))
    .map((programme) => ({ kind: 'programme', programme }));

const recent = (theme: Theme, nowMs: number): Item[] =>
  channels
    .filter((channel) => channel.theme === theme && channel.catchup)
    .flatMap((channel) => programmesBetween(channel, nowMs - DAY_MS, nowMs))
    .filter((programme) => programme.endMs < nowMs)
    .reverse()
    .map((programme) => ({ kind: 'programme', programme }));

/** The lists that the rows of the configuration refer to. A list is created when it is requested. */
export const mediaLists: Record<string, (nowMs: number) => Item[]> = {
  SPOTLIGHT: () => mixed(everyNth(seriesItems, 7, 1), everyNth(included, 41, 3)).slice(0, 8),
  TOP_TEN: () => mixed(everyNth(included, 23, 5), everyNth(seriesItems, 6, 2)).slice(0, 10),
  FILMS_POPULAR: () => childrenLast(shuffled('popular', included)),
  FILMS_NEW: () => newestFirst(included).slice(0, 60),
  FILMS_ALL: () => included,
  FILMS_THRILLER: () => shuffled('Thriller', ofGenre(included, 'Thriller')),
  FILMS_DRAMA: () => shuffled('Drama', ofGenre(included, 'Drama')),
  FILMS_COMEDY: () => shuffled('Comedy', ofGenre(included, 'Comedy')),
  FILMS_ACTION: () => shuffled('Action', ofGenre(included, 'Action')),
  FILMS_ROMANCE: () => shuffled('Romance', ofGenre(included, 'Romance')),
  FILMS_SCIFI: () => shuffled('Sci-Fi', ofGenre(included, 'Sci-Fi')),
  FILMS_DOCUMENTARY: () => shuffled('Documentary', ofGenre(included, 'Documentary')),
  RENTALS: () => newestFirst(rentals),
  SERIES_POPULAR: () => childrenLast(shuffled('popular', seriesItems)),
  SERIES_NEW: () => newestFirst(seriesItems).slice(0, 20),
  SERIES_ALL: () => seriesItems,
  SERIES_THRILLER: () => shuffled('Thriller', ofGenre(seriesItems, 'Thriller')),
  SERIES_DRAMA: () => shuffled('Drama', ofGenre(seriesItems, 'Drama')),
  SERIES_COMEDY: () => shuffled('Comedy', ofGenre(seriesItems, 'Comedy')),
  KIDS: () => mixed(ofGenre(seriesItems, 'Kids'), ofGenre(included, 'Kids')),
  KIDS_FILMS: () => shuffled('family', ofGenre(included, 'Kids')),
  SPORT_ON_AIR: (nowMs) => onAir('sport', nowMs),
  CATCHUP_NEWS: (nowMs) => recent('news', nowMs),
  CATCHUP_SERIES: (nowMs) => recent('series', nowMs),
  CATCHUP_NATURE: (nowMs) => recent('nature', nowMs),
};
