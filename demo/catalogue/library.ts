import { genres } from './genres';
import { between, createRandom, pick, pickSome } from './random';
import type { Texts } from './texts';
import { firstNames, places, surnames } from './words';

export interface Title {
  id: string;
  title: string;
  genres: string[];
  kids: boolean;
  year: number;
  rating: number;
  synopsis: Texts;
  directors: string[];
  actors: string[];
  providerId: string;
}

export type Film = Title & { minutes: number; rental: boolean };

export type Episode = { id: string; number: number; title: string; minutes: number; synopsis: Texts };
export type Season = { number: number; episodes: Episode[] };
export type Series = Title & { seasons: Season[] };

type Random = () => number;

const titleForms: ((noun: string, place: string) => string)[] = [
  (noun, place) => `${noun} i ${place}`,
  (noun, place) => `${noun} fra ${place}`,
  (noun, place) => `${place}: ${noun}`,
  (noun, place) => `${noun} ved ${place}`,
  (_, place) => place,
  (_, place) => `Natt over ${place}`,
  (_, place) => `Siste ferge til ${place}`,
];

const person = (random: Random) => `${pick(random, firstNames)} ${pick(random, surnames)}`;
const people = (random: Random, count: number) => Array.from({ length: count }, () => person(random));

function tell(random: Random, storylines: Texts[], place: string): Texts {
  const story = pick(random, storylines);
  const name = pick(random, firstNames);
  const told = Object.entries(story).map(([language, line]) => [
    language,
    line.replace('{place}', place).replace('{name}', name),
  ]);
  return Object.fromEntries(told) as Texts;
}

const gentleGenres = ['Comedy', 'Romance', 'Documentary'];
/** The more often a rating is listed, the more titles have it. 99 is for adults only. */
const ratingsOf = {
  kids: [0, 0, 6, 7],
  others: [7, 7, 9, 9, 11, 11, 12, 12, 12, 12, 15, 15, 15, 15, 16, 16, 18, 99],
  gentle: [0, 6, 7, 9, 11, 12],
};

/** The titles that are already used by films, series and television shows. */
const taken = new Set<string>();

/** Creates the fields that films, series and television shows have in common. No two of them get the same title. */
export function createTitle(random: Random, id: string, genreIndex: number): Title {
  const genre = genres[genreIndex % genres.length]!;
  let place = pick(random, places);
  let title = pick(random, titleForms)(pick(random, genre.nouns), place);
  while (taken.has(title)) {
    place = pick(random, places);
    title = pick(random, titleForms)(pick(random, genre.nouns), place);
  }
  taken.add(title);
  const kids = genre.name === 'Kids';
  const second = pick(random, genres).name;
  return {
    id,
    title,
    genres: second === genre.name || second === 'Kids' || kids ? [genre.name] : [genre.name, second],
    kids,
    year: between(random, 1998, 2025),
    rating: pick(random, ratingsOf[kids ? 'kids' : gentleGenres.includes(genre.name) ? 'gentle' : 'others']),
    synopsis: tell(random, genre.storylines, place),
    directors: people(random, 1),
    actors: people(random, 4),
    providerId: String(between(random, 1, 4)),
  };
}

function createFilm(_: unknown, index: number): Film {
  const id = `film${String(index + 1).padStart(3, '0')}`;
  const random = createRandom(id);
  const film = createTitle(random, id, index);
  return { ...film, minutes: between(random, film.kids ? 62 : 84, film.kids ? 88 : 138), rental: index % 5 === 4 };
}

export const episodeWords = [
  'Ankomsten',
  'Første snø',
  'Fremmede',
  'Det som ble sagt',
  'Over isen',
  'Midtvinter',
  'Gjesten',
  'Lavvann',
  'Oppgjøret',
  'En ny dag',
  'Tåke',
  'Hjemover',
];

function createSeries(_: unknown, index: number): Series {
  const id = `series${String(index + 1).padStart(2, '0')}`;
  const random = createRandom(id);
  const series = createTitle(random, id, index);
  const genre = genres.find(({ name }) => name === series.genres[0])!;
  const minutes = series.kids ? 14 : pick(random, [28, 44, 52]);
  const seasons = Array.from({ length: between(random, 1, 5) }, (_unused, season): Season => {
    const titles = pickSome(random, episodeWords, between(random, 6, 10));
    return {
      number: season + 1,
      episodes: titles.map((title, episode) => ({
        id: `${id}s${season + 1}e${episode + 1}`,
        number: episode + 1,
        title,
        minutes: minutes + between(random, -2, 4),
        synopsis: tell(random, genre.storylines, pick(random, places)),
      })),
    };
  });
  return { ...series, seasons };
}

export const films: Film[] = Array.from({ length: 300 }, createFilm);
export const allSeries: Series[] = Array.from({ length: 40 }, createSeries);
