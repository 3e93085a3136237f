import { channels, type Theme } from './channels';
import { DAY_MS, programmesBetween, programmesFrom } from './guide';
import { filmItems, type Item, seriesItems, titleOf } from './items';

const everyNth = (items: Item[], step: number, from: number) =>
  items.filter((_, index) => index % step === from % step);

const ofGenre = (items: Item[], genre: string) => items.filter((item) => titleOf(item).genres.includes(genre));
const isRental = (item: Item) => item.kind === 'film' && item.film.rental;

const included = filmItems.filter((item) => !isRental(item));
const rentals = filmItems.filter(isRental);

const newestFirst = (items: Item[]) => [...items].sort((one, other) => titleOf(other).year - titleOf(one).year);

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

/** The lists that the configuration's rows name, each worked out when asked for. */
export const mediaLists: Record<string, (nowMs: number) => Item[]> = {
  SPOTLIGHT: () => mixed(everyNth(seriesItems, 7, 1), everyNth(included, 41, 3)).slice(0, 8),
  TOP_TEN: () => mixed(everyNth(included, 23, 5), everyNth(seriesItems, 6, 2)).slice(0, 10),
  FILMS_POPULAR: () => everyNth(included, 3, 0),
  FILMS_NEW: () => newestFirst(included).slice(0, 60),
  FILMS_ALL: () => included,
  FILMS_THRILLER: () => ofGenre(included, 'Thriller'),
  FILMS_DRAMA: () => ofGenre(included, 'Drama'),
  FILMS_COMEDY: () => ofGenre(included, 'Comedy'),
  FILMS_ACTION: () => ofGenre(included, 'Action'),
  FILMS_ROMANCE: () => ofGenre(included, 'Romance'),
  FILMS_SCIFI: () => ofGenre(included, 'Sci-Fi'),
  FILMS_DOCUMENTARY: () => ofGenre(included, 'Documentary'),
  RENTALS: () => newestFirst(rentals),
  SERIES_POPULAR: () => everyNth(seriesItems, 2, 0),
  SERIES_NEW: () => newestFirst(seriesItems).slice(0, 20),
  SERIES_ALL: () => seriesItems,
  SERIES_THRILLER: () => ofGenre(seriesItems, 'Thriller'),
  SERIES_DRAMA: () => ofGenre(seriesItems, 'Drama'),
  SERIES_COMEDY: () => ofGenre(seriesItems, 'Comedy'),
  KIDS: () => mixed(ofGenre(seriesItems, 'Kids'), ofGenre(included, 'Kids')),
  KIDS_FILMS: () => ofGenre(included, 'Kids'),
  SPORT_ON_AIR: (nowMs) => onAir('sport', nowMs),
  CATCHUP_NEWS: (nowMs) => recent('news', nowMs),
  CATCHUP_SERIES: (nowMs) => recent('series', nowMs),
  CATCHUP_NATURE: (nowMs) => recent('nature', nowMs),
};
