import { AD_PARTS, CLIP_SECONDS, PART_SECONDS, partsFolder, sheet, sounds, subtitles, subtitlesFolder } from './clip';

/**
 * The files of a track. Each repetition of the clip has its own address for the initialization segment, so that the
 * player loads it again: some browsers forget it between two periods.
 */
const parts = (track: number, turn: number) =>
  `<SegmentTemplate timescale="1" duration="${PART_SECONDS}" startNumber="1" initialization="init-${track}.m4s?turn=${turn}" media="part-${track}-$Number$.m4s"/>`;

const video = (turn: number) =>
  `<AdaptationSet contentType="video" mimeType="video/mp4" segmentAlignment="true" startWithSAP="1">${parts(0, turn)}<Representation id="video" codecs="avc1.4d401f" width="640" height="360" frameRate="25" bandwidth="60000"/></AdaptationSet>`;

const audio = (turn: number) =>
  sounds.map(
    ({ track, language }) =>
      `<AdaptationSet contentType="audio" mimeType="audio/mp4" lang="${language}" segmentAlignment="true" startWithSAP="1">${parts(track, turn)}<Representation id="audio-${language}" codecs="mp4a.40.2" audioSamplingRate="48000" bandwidth="34000"/></AdaptationSet>`,
  );

const text = subtitles.map(
  ({ language }) =>
    `<AdaptationSet contentType="text" mimeType="text/vtt" lang="${language}"><Role schemeIdUri="urn:mpeg:dash:role:2011" value="subtitle"/><Representation id="text-${language}" bandwidth="100"><BaseURL>${subtitlesFolder}/${language}.vtt</BaseURL></Representation></AdaptationSet>`,
);

const tracks = (turn: number) => [video(turn), ...audio(turn), ...text].join('');

/**
 * The preview pictures for seeking. Each repetition of the clip has its own address for them, although the pictures are
 * the same: in a real film, they would differ.
 */
const images = (turn: number) => {
  const { columns, rows, tileWidth, tileHeight } = sheet;
  return `<AdaptationSet contentType="image" mimeType="image/jpeg"><SegmentTemplate duration="${CLIP_SECONDS}" startNumber="${turn + 1}" media="sheet-$Number$.jpg"/><Representation id="images" bandwidth="4300" width="${columns * tileWidth}" height="${rows * tileHeight}"><EssentialProperty schemeIdUri="http://dashif.org/guidelines/thumbnail_tile" value="${columns}x${rows}"/></Representation></AdaptationSet>`;
};

const ads = `<EventStream schemeIdUri="urn:scte:scte35:2013:xml"><Event presentationTime="0" duration="${AD_PARTS * PART_SECONDS}"><SpliceInfoSection xmlns="http://www.scte.org/schemas/35/2016"><SpliceInsert outOfNetworkIndicator="true"/></SpliceInfoSection></Event></EventStream>`;

/**
 * Returns the DASH period for one repetition of the clip. The times in the clip's files start at 0, and the player adds
 * the start of the period to them.
 */
const period = (turn: number, hasAds: boolean, seconds?: number) =>
  `<Period id="turn${turn}" start="PT${turn * CLIP_SECONDS}S"${seconds ? ` duration="PT${seconds}S"` : ''}>${hasAds ? ads : ''}${tracks(turn)}${images(turn)}</Period>`;

const manifest = (attributes: string, periods: string[], rest = '') =>
  `<?xml version="1.0" encoding="utf-8"?><MPD xmlns="urn:mpeg:dash:schema:mpd:2011" profiles="urn:mpeg:dash:profile:isoff-live:2011" minBufferTime="PT4S" ${attributes}><BaseURL>${partsFolder}/</BaseURL>${periods.join('')}${rest}</MPD>`;

export function recordedManifest(seconds: number, hasAds: boolean): string {
  const turns = Math.max(1, Math.ceil(seconds / CLIP_SECONDS));
  const periods = Array.from({ length: turns }, (_, turn) =>
    period(turn, hasAds, Math.min(CLIP_SECONDS, seconds - turn * CLIP_SECONDS)),
  );
  return manifest(`type="static" mediaPresentationDuration="PT${seconds}S"`, periods);
}

interface LiveStream {
  nowMs: number;
  /** How far back the viewer can go. */
  windowSeconds: number;
  hasAds: boolean;
}

const dynamicManifest = (nowMs: number, startMs: number, periods: string[], window = '') => {
  const now = new Date(nowMs).toISOString();
  return manifest(
    `type="dynamic" availabilityStartTime="${new Date(startMs).toISOString()}" publishTime="${now}"${window} minimumUpdatePeriod="PT30S" suggestedPresentationDelay="PT16S"`,
    periods,
    `<UTCTiming schemeIdUri="urn:mpeg:dash:utc:direct:2014" value="${now}"/>`,
  );
};

const turnsBetween = (first: number, last: number, hasAds = false) =>
  Array.from({ length: last - first + 1 }, (_, index) => period(first + index, hasAds));

/**
 * The manifest of a channel's live stream. Its times count from the start of 1970, not from the start of the server. So
 * the stream is the same for all viewers, and it continues after a restart of the server.
 */
export function liveManifest({ nowMs, windowSeconds, hasAds }: LiveStream): string {
  const nowSeconds = nowMs / 1000;
  const periods = turnsBetween(
    Math.floor((nowSeconds - windowSeconds) / CLIP_SECONDS),
    Math.floor(nowSeconds / CLIP_SECONDS) + 1,
    hasAds,
  );
  return dynamicManifest(nowMs, 0, periods, ` timeShiftBufferDepth="PT${windowSeconds}S"`);
}

/** The manifest of a channel from a time in the past. It grows, and its old parts stay available. */
export function startOverManifest(nowMs: number, startMs: number): string {
  const turns = Math.floor((nowMs - startMs) / 1000 / CLIP_SECONDS) + 1;
  return dynamicManifest(nowMs, startMs, turnsBetween(0, turns));
}
