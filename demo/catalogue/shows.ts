import type { Theme } from './channels';
import { genres } from './genres';
import { createTitle, films, type Title } from './library';
import { between, createRandom, pick } from './random';
import { type Texts, text } from './texts';
import { places } from './words';

/** What a channel can broadcast: a show with episodes, a film from the library, or a single programme. */
export type Show = Title & { minutes: number; hasEpisodes: boolean };

type Plain = { titles: string[]; genre: string; minutes: [number, number]; synopsis: Texts; episodes: boolean };

const sports = ['Hockey', 'Håndball', 'Fotball', 'Langrenn', 'Skiskyting', 'Bandy', 'Kurling', 'Rallycross'];
const matches = places.map(
  (home, index) => `${sports[index % sports.length]}: ${home} – ${places[places.length - 1 - index]}`,
);

const plain: Record<'news' | 'sport' | 'life' | 'music', Plain> = {
  news: {
    titles: ['Nytt Nå', 'Morgen langs kysten', 'Været i nord', 'Pengeuka', 'Tingrunden', 'Verden på tjue minutter'],
    genre: 'News',
    minutes: [15, 45],
    synopsis: text(
      'What happened, why it matters and what the weather does next.',
      'Hva som skjedde, hvorfor det betyr noe, og hva været finner på.',
      'Vad som hände, varför det spelar roll och vad vädret hittar på.',
      'Hvad der skete, hvorfor det betyder noget, og hvad vejret finder på.',
      'Mitä tapahtui, miksi sillä on väliä ja mitä sää tekee seuraavaksi.',
    ),
    episodes: true,
  },
  sport: {
    titles: matches,
    genre: 'Sport',
    minutes: [75, 150],
    synopsis: text(
      'The whole match from warm-up to final whistle, with our experts beside the ice, the pitch and the track.',
      'Hele kampen fra oppvarming til sluttsignal, med ekspertene våre ved isen, banen og løypa.',
      'Hela matchen från uppvärmning till slutsignal, med våra experter vid isen, planen och spåret.',
      'Hele kampen fra opvarmning til slutfløjt, med vores eksperter ved isen, banen og løjpen.',
      'Koko ottelu lämmittelystä loppuvihellykseen, asiantuntijat jään, kentän ja ladun laidalla.',
    ),
    episodes: false,
  },
  life: {
    titles: ['Huset i hagen', 'Brød og smør', 'Hytta vår', 'Ute hele året', 'Badstua', 'Loppejakten', 'Gryta'],
    genre: 'Lifestyle',
    minutes: [28, 58],
    synopsis: text(
      'Small projects, good food and people who know how to make a dark evening warm.',
      'Små prosjekter, god mat og folk som vet å gjøre en mørk kveld varm.',
      'Små projekt, god mat och människor som vet hur en mörk kväll blir varm.',
      'Små projekter, god mad og folk, der ved, hvordan en mørk aften bliver varm.',
      'Pieniä projekteja, hyvää ruokaa ja ihmisiä, jotka osaavat lämmittää pimeän illan.',
    ),
    episodes: true,
  },
  music: {
    titles: ['Låter fra låven', 'Fiolin og fjord', 'Kveldskonserten', 'Nye toner', 'Hundre år med viser'],
    genre: 'Music',
    minutes: [30, 75],
    synopsis: text(
      'Songs old and new, recorded live in barns, boathouses and concert halls.',
      'Sanger gamle og nye, spilt inn live i låver, naust og konserthus.',
      'Sånger gamla och nya, inspelade live i lador, båthus och konserthus.',
      'Sange gamle og nye, optaget live i lader, bådehuse og koncertsale.',
      'Lauluja vanhoja ja uusia, tallennettu ladoissa, venevajoissa ja konserttisaleissa.',
    ),
    episodes: true,
  },
};

function plainShows(theme: keyof typeof plain): Show[] {
  const { titles, genre, minutes, synopsis, episodes } = plain[theme];
  return titles.map((title, index) => {
    const id = `${theme}${index + 1}`;
    const random = createRandom(id);
    return {
      id,
      title,
      genres: [genre],
      kids: false,
      year: 2025,
      rating: 0,
      synopsis,
      directors: [],
      actors: [],
      providerId: '1',
      minutes: between(random, ...minutes),
      hasEpisodes: episodes,
    };
  });
}

function toldShows(count: number, name: string, genreNames: string[], minutes: number[]): Show[] {
  return Array.from({ length: count }, (_, index) => {
    const id = `${name}${index + 1}`;
    const random = createRandom(id);
    const genre = genres.findIndex((entry) => entry.name === genreNames[index % genreNames.length]);
    return { ...createTitle(random, id, genre), minutes: pick(random, minutes), hasEpisodes: true };
  });
}

const asShow = (film: (typeof films)[number]): Show => ({ ...film, hasEpisodes: false });

const series = toldShows(24, 'show', ['Thriller', 'Drama', 'Comedy', 'Romance'], [30, 45, 55]);
const kids = toldShows(12, 'kidshow', ['Kids'], [10, 15, 25]);
const nature = toldShows(12, 'nature', ['Documentary'], [45, 50, 60]);
const life = plainShows('life');
const news = plainShows('news');

export const showsByTheme: Record<Theme, Show[]> = {
  film: films.filter((film) => !film.kids).map(asShow),
  series,
  kids,
  nature,
  life,
  news,
  sport: plainShows('sport'),
  music: plainShows('music'),
  general: [...news, ...life, ...series, ...nature, ...kids],
};

/** Real guides contain no season and episode numbers for the broadcasts of news. */
export const hasNumbers = (show: Show) => show.hasEpisodes && !news.includes(show);

export const showsWithEpisodes = Object.values(showsByTheme)
  .flat()
  .filter((show) => show.hasEpisodes);
