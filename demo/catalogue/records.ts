import { languages } from '../http/checks';
import type { DemoRequest } from '../http/types';
import type { Channel } from './channels';
import { genreNames } from './genres';
import { CATCHUP_MS, DAY_MS, type Programme } from './guide';
import { type Episode, episodeWords, type Film, films, type Season, type Series, type Title } from './library';
import { hasNumbers } from './shows';
import type { Texts } from './texts';

/**
 * What the records depend on: the address of the server, the requested kinds of pictures and streams, the language and
 * the time.
 */
export type Setting = {
  origin: string;
  imageContext: string;
  streamType: string;
  language: keyof Texts;
  nowMs: number;
};

export const settingOf = ({ origin, query, operator }: DemoRequest): Setting => ({
  origin,
  imageContext: query.imageContext ?? '',
  streamType: query.streamType ?? 'DASH',
  language: languages.find((language) => language === query.language) ?? 'en',
  nowMs: operator.now(),
});

const landscape = { width: 960, height: 540 };
const portrait = { width: 600, height: 900 };

/**
 * The client changes "http://" in picture addresses to "https://", which this server doesn't support. With "HTTP://" in
 * capital letters, the client leaves the address as it is.
 */
export const picturesAt = ({ origin }: Pick<Setting, 'origin'>) => `${origin.replace('http:', 'HTTP:')}/demo/pictures`;

function pictures(setting: Setting, id: string) {
  // Detail pages show the title as text. Everywhere else, the picture contains it.
  const { imageContext } = setting;
  const look = /^(detail|seriesDetail)/.test(imageContext) ? 'plain' : 'titled';
  const address = `${picturesAt(setting)}/${id}.svg?look=${look}`;
  const { width, height } = /Portrait$/.test(imageContext) ? portrait : landscape;
  return {
    imageUrl: `${address}&width=${width}&height=${height}`,
    imageUrlTemplate: `${address}&width={width}&height={height}`,
  };
}

export const logoUrl = (setting: Setting, channel: Channel) => `${picturesAt(setting)}/channel${channel.id}.svg`;

function streamUrl({ origin, streamType }: Setting, kind: string, id: string) {
  return `${origin}/demo/streams/${kind}/${id}/${streamType === 'HLS' ? 'index.m3u8' : 'manifest.mpd'}`;
}

const drmOf = ({ streamType }: Setting) => (streamType === 'HLS' ? 'FAIRPLAY' : 'WIDEVINE');

const people = (names: string[]) => names.map((name) => ({ name }));

const description = ({ language }: Setting, title: Title) => ({
  title: title.title,
  genres: genreNames(title.genres, language),
  parentalRating: title.rating,
  longSynopsis: title.synopsis[language],
  shortSynopsis: title.synopsis[language].split(/(?<=[.?!]) /)[0],
  releaseYear: title.year,
  directors: people(title.directors),
  actors: people(title.actors),
  favoritable: true,
  blackedOut: false,
  lte: true,
});

const vodStream = (setting: Setting, id: string, providerId: string) => ({
  url: streamUrl(setting, 'vod', id),
  drmType: drmOf(setting),
  streamType: setting.streamType,
  streamId: id,
  availableFrom: setting.nowMs - CATCHUP_MS,
  availableTo: setting.nowMs + 90 * DAY_MS,
  contentProviderId: providerId,
});

export const filmRecord = (setting: Setting, film: Film) => ({
  id: film.id,
  assetId: film.id,
  itemType: 'VOD',
  type: 'other',
  vodType: film.rental ? 'TVOD' : 'SVOD',
  contentProviderId: film.providerId,
  duration: film.minutes,
  ...description(setting, film),
  ...pictures(setting, film.id),
  stream: vodStream(setting, film.id, film.providerId),
});

export const seriesRecord = (setting: Setting, series: Series) => ({
  id: series.id,
  assetId: series.id,
  seriesId: series.id,
  seriesTitle: series.title,
  itemType: 'VOD',
  type: 'series',
  vodType: 'SVOD',
  contentProviderId: series.providerId,
  seasonCount: series.seasons.length,
  ...description(setting, series),
  ...pictures(setting, series.id),
});

export const episodeRecord = (setting: Setting, series: Series, season: Season, episode: Episode) => ({
  ...seriesRecord(setting, series),
  ...pictures(setting, episode.id),
  id: episode.id,
  assetId: episode.id,
  type: 'episode',
  title: series.title,
  episodeTitle: episode.title,
  seasonNumber: season.number,
  episodeNumber: episode.number,
  duration: episode.minutes,
  longSynopsis: episode.synopsis[setting.language],
  shortSynopsis: episode.synopsis[setting.language],
  stream: vodStream(setting, episode.id, series.providerId),
});

const filmIds = new Set(films.map(({ id }) => id));

/**
 * Returns a programme as the back end sends it. In rows and on detail pages, its type tells whether it is an episode.
 * In the guide's own lists, every programme has the type "program".
 */
export function programmeRecord(setting: Setting, programme: Programme, inGuide = false) {
  const { channel, show, id, startMs, endMs } = programme;
  const began = startMs <= setting.nowMs;
  const catchup = channel.catchup && endMs > setting.nowMs - CATCHUP_MS;
  const stream = {
    url: streamUrl(setting, 'catchup', id),
    drmType: drmOf(setting),
    streamType: setting.streamType,
    streamId: id,
    contentProviderId: '1',
  };
  const type = show.hasEpisodes ? 'episode' : 'other';
  return {
    id,
    airingId: id,
    itemType: 'EPG',
    type: inGuide ? 'program' : type,
    channelId: channel.id,
    channel: { images: { logo: logoUrl(setting, channel) } },
    contentProviderId: '1',
    startTimeMillis: startMs,
    endTimeMillis: endMs,
    duration: (endMs - startMs) / 60_000,
    ...description(setting, show),
    ...pictures(setting, filmIds.has(show.id) ? show.id : `show-${show.id}`),
    ...(show.hasEpisodes && {
      seriesId: `tv-${show.id}`,
      seriesTitle: show.title,
    }),
    ...(hasNumbers(show) && {
      episodeTitle: episodeWords[programme.episode % episodeWords.length],
      seasonNumber: programme.season,
      episodeNumber: programme.episode,
    }),
    catchup,
    ...(catchup &&
      began && {
        stream: { ...stream, availableFrom: startMs, availableTo: endMs + CATCHUP_MS },
        catchupInstance: {
          ...stream,
          activateTs: startMs,
          deactivateTs: endMs + CATCHUP_MS,
          sourceCrid: `crid://demo/${id}`,
        },
      }),
  };
}

export const channelRecord = (setting: Setting, channel: Channel) => ({
  id: channel.id,
  name: channel.name,
  position: channel.position,
  logoUrl: logoUrl(setting, channel),
  streamUrl: streamUrl(setting, 'live', channel.id),
  streamDrmType: drmOf(setting),
  streamType: setting.streamType,
  streamId: channel.id,
  isCatchup: channel.catchup,
  isStartOver: channel.startOver,
  startOverWindowLength: 14_400,
  psum: channel.psum,
  antiFFW: channel.antiFFW,
  hasEpg: channel.hasEpg,
  contentProviderId: '1',
  measurementChannelId: `m${channel.id}`,
  blackedOut: false,
});
