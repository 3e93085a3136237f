import type { DemoRequest } from '../http/types';
import { findProgramme, type Programme } from './guide';
import { allSeries, type Episode, type Film, films, type Season, type Series, type Title } from './library';
import { episodeRecord, filmRecord, programmeRecord, seriesRecord, settingOf } from './records';

export type Item =
  | { kind: 'film'; film: Film }
  | { kind: 'series'; series: Series }
  | { kind: 'episode'; series: Series; season: Season; episode: Episode }
  | { kind: 'programme'; programme: Programme };

export const filmItems: Item[] = films.map((film) => ({ kind: 'film', film }));
export const seriesItems: Item[] = allSeries.map((series) => ({ kind: 'series', series }));
const episodeItems: Item[] = allSeries.flatMap((series) =>
  series.seasons.flatMap((season) =>
    season.episodes.map((episode): Item => ({ kind: 'episode', series, season, episode })),
  ),
);

function itemId(item: Item) {
  switch (item.kind) {
    case 'film':
      return item.film.id;
    case 'series':
      return item.series.id;
    case 'episode':
      return item.episode.id;
    case 'programme':
      return item.programme.id;
  }
}

const onDemand = new Map([...filmItems, ...seriesItems, ...episodeItems].map((item) => [itemId(item), item]));

export function findItem(id: string): Item | undefined {
  const programme = onDemand.has(id) ? undefined : findProgramme(id);
  return programme ? { kind: 'programme', programme } : onDemand.get(id);
}

/** Returns the items with these ids, in the same order. Unknown ids are left out. */
export const findItems = (ids: string[]): Item[] => ids.map(findItem).filter((item) => item !== undefined);

export const titleOf = (item: Item): Title =>
  item.kind === 'film' ? item.film : item.kind === 'programme' ? item.programme.show : item.series;

/** Whether the viewer's profile may see an item. With the limit 18 it may see everything, also what is rated 99. */
export function suitsViewer(item: Item, { query }: DemoRequest): boolean {
  const { rating, kids } = titleOf(item);
  return Math.min(rating, 18) <= Number(query.parentalLevel ?? 18) && (query.kids !== 'true' || kids);
}

export function itemRecord(request: DemoRequest, item: Item) {
  const setting = settingOf(request);
  switch (item.kind) {
    case 'film':
      return filmRecord(setting, item.film);
    case 'series':
      return seriesRecord(setting, item.series);
    case 'episode':
      return episodeRecord(setting, item.series, item.season, item.episode);
    case 'programme':
      return programmeRecord(setting, item.programme);
  }
}
