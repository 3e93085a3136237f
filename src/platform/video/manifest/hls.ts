type Attributes = Record<string, string | undefined>;

interface HlsTag {
  name: string;
  value: string;
}

/** One file of a playlist, with the tags before it. */
export interface HlsEntry {
  /** Seconds: in a recording from its beginning, in a live stream since 1970. */
  start: number;
  seconds: number;
  /** When it was on air, in seconds since 1970, if the playlist tells. */
  onAirAt: number;
  tags: HlsTag[];
  /** Nothing after the last file, where only tags stand. */
  address?: string;
}

export interface HlsPlaylist {
  isLive: boolean;
  entries: HlsEntry[];
}

export function attributesOf(value: string): Attributes {
  const pairs = value.matchAll(/([A-Z0-9-]+)=(?:"([^"]*)"|([^,]*))/g);
  return Object.fromEntries([...pairs].map(([, name, quoted, plain]) => [name, quoted ?? plain]));
}

export const tagsNamed = ({ tags }: Pick<HlsEntry, 'tags'>, name: string): string[] =>
  tags.filter((tag) => tag.name === name).map(({ value }) => value);

const hasTag = (entry: Pick<HlsEntry, 'tags'>, name: string) => tagsNamed(entry, name).length > 0;

/** Seconds since 1970. Phones read no time zone without its colon, and some playlists write it so. */
export const momentOf = (date = ''): number => Date.parse(date.replace(/([+-]\d\d)(\d\d)$/, '$1:$2')) / 1000;

/** A main playlist reads as entries without length. */
export function readHls(text: string, address: string): HlsPlaylist {
  // What grows and keeps its beginning counts like a recording.
  const isLive = !/^#EXT-X-(?:ENDLIST|PLAYLIST-TYPE:(?:VOD|EVENT))\b/m.test(text);
  const entries: HlsEntry[] = [];
  let tags: HlsTag[] = [];
  let position = 0;
  let onAirAt = Number.NaN;

  function add(file?: string) {
    const [date] = tagsNamed({ tags }, 'EXT-X-PROGRAM-DATE-TIME');
    if (date) onAirAt = momentOf(date);
    const seconds = Number.parseFloat(tagsNamed({ tags }, 'EXTINF')[0] ?? '0');
    entries.push({
      start: isLive ? onAirAt : position,
      seconds,
      onAirAt,
      tags,
      address: file && new URL(file, address).href,
    });
    position += seconds;
    onAirAt += seconds;
    tags = [];
  }

  for (const line of text.split(/[\r\n]+/)) {
    const [, name, value = ''] = /^#(EXT[^:]*)(?::(.*))?$/.exec(line.trim()) ?? [];
    if (name) tags.push({ name, value });
    else if (line.trim() && !line.startsWith('#')) add(line.trim());
  }
  add();
  return { isLive, entries };
}

/** A gap has no file, and a part of a larger file can't be loaded as a picture. */
export const isWholeFile = (entry: HlsEntry): boolean =>
  !!entry.address && !hasTag(entry, 'EXT-X-GAP') && !hasTag(entry, 'EXT-X-BYTERANGE');
