type Attributes = Record<string, string | undefined>;

interface HlsTag {
  name: string;
  value: string;
}

/** One file of a playlist, with the tags before it. */
export interface HlsEntry {
  /** In seconds: since the beginning of a recording, or since 1970 in a live stream. */
  start: number;
  seconds: number;
  /** When the file was on air, in seconds since 1970, or NaN if the playlist doesn't say. */
  onAirAt: number;
  tags: HlsTag[];
  /**
   * The file's address as written in the playlist. Undefined in the last entry, which only holds the tags after the
   * last file. Resolve only the addresses that you need: resolving all of a long live stream takes a phone half a
   * second.
   */
  file?: string;
}

export interface HlsPlaylist {
  isLive: boolean;
  /** The playlist isn't complete yet. */
  isGrowing: boolean;
  entries: HlsEntry[];
}

export function attributesOf(value: string): Attributes {
  const pairs = value.matchAll(/([A-Z0-9-]+)=(?:"([^"]*)"|([^,]*))/g);
  return Object.fromEntries([...pairs].map(([, name, quoted, plain]) => [name, quoted ?? plain]));
}

export const tagsNamed = ({ tags }: Pick<HlsEntry, 'tags'>, name: string): string[] =>
  tags.filter((tag) => tag.name === name).map(({ value }) => value);

const hasTag = (entry: Pick<HlsEntry, 'tags'>, name: string) => tagsNamed(entry, name).length > 0;

/**
 * Converts a date to seconds since 1970. Some playlists write the time zone without a colon, and phones can't read
 * that.
 */
export const momentOf = (date = ''): number => Date.parse(date.replace(/([+-]\d\d)(\d\d)$/, '$1:$2')) / 1000;

/** Reads a playlist. The entries of a main playlist have no length. */
export function readHls(text: string): HlsPlaylist {
  const isGrowing = !/^#EXT-X-(?:ENDLIST|PLAYLIST-TYPE:VOD)\b/m.test(text);
  // The times of a stream that grows but keeps its beginning are those of a recording.
  const isLive = isGrowing && !/^#EXT-X-PLAYLIST-TYPE:EVENT\b/m.test(text);
  const entries: HlsEntry[] = [];
  let tags: HlsTag[] = [];
  let position = 0;
  let onAirAt = Number.NaN;

  function add(file?: string) {
    const [date] = tagsNamed({ tags }, 'EXT-X-PROGRAM-DATE-TIME');
    if (date) onAirAt = momentOf(date);
    const seconds = Number.parseFloat(tagsNamed({ tags }, 'EXTINF')[0] ?? '0');
    entries.push({ start: isLive ? onAirAt : position, seconds, onAirAt, tags, file });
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
  return { isLive, isGrowing, entries };
}

/**
 * Whether an entry is a file that can be loaded as a picture. An entry that is marked as a gap has an address, but no
 * file. A part of a larger file can't be loaded as a picture.
 */
export const isWholeFile = (entry: HlsEntry): boolean =>
  !!entry.file && !hasTag(entry, 'EXT-X-GAP') && !hasTag(entry, 'EXT-X-BYTERANGE');
