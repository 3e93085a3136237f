import type { Item } from './items';

export function lengthSeconds(item: Exclude<Item, { kind: 'series' }>): number {
  switch (item.kind) {
    case 'film':
      return item.film.minutes * 60;
    case 'episode':
      return item.episode.minutes * 60;
    case 'programme':
      return (item.programme.endMs - item.programme.startMs) / 1000;
  }
}
