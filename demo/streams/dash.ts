import { CLIP_SECONDS, PART_SECONDS, partsFolder, sounds, subtitles } from './clip';

const parts = (track: number) =>
  `<SegmentTemplate timescale="1" duration="${PART_SECONDS}" startNumber="1" initialization="init-${track}.m4s" media="part-${track}-$Number$.m4s"/>`;

const video = `<AdaptationSet contentType="video" mimeType="video/mp4" segmentAlignment="true" startWithSAP="1">${parts(0)}<Representation id="video" codecs="avc1.4d401f" width="640" height="360" frameRate="25" bandwidth="36000"/></AdaptationSet>`;

const audio = sounds.map(
  ({ track, language }) =>
    `<AdaptationSet contentType="audio" mimeType="audio/mp4" lang="${language}" segmentAlignment="true" startWithSAP="1">${parts(track)}<Representation id="audio-${language}" codecs="mp4a.40.2" audioSamplingRate="48000" bandwidth="34000"/></AdaptationSet>`,
);

const text = subtitles.map(
  ({ language }) =>
    `<AdaptationSet contentType="text" mimeType="text/vtt" lang="${language}"><Role schemeIdUri="urn:mpeg:dash:role:2011" value="subtitle"/><Representation id="text-${language}" bandwidth="100"><BaseURL>/demo/streams/subtitles/${language}.vtt</BaseURL></Representation></AdaptationSet>`,
);

const tracks = [video, ...audio, ...text].join('');

/** One period a turn of the clip; a player shifts the times of each to where it begins. */
const period = (turn: number, seconds?: number) =>
  `<Period id="turn${turn}" start="PT${turn * CLIP_SECONDS}S"${seconds ? ` duration="PT${seconds}S"` : ''}>${tracks}</Period>`;

const manifest = (attributes: string, periods: string[], rest = '') =>
  `<?xml version="1.0" encoding="utf-8"?><MPD xmlns="urn:mpeg:dash:schema:mpd:2011" profiles="urn:mpeg:dash:profile:isoff-live:2011" minBufferTime="PT4S" ${attributes}><BaseURL>${partsFolder}/</BaseURL>${periods.join('')}${rest}</MPD>`;

export function recordedManifest(seconds: number): string {
  const turns = Math.max(1, Math.ceil(seconds / CLIP_SECONDS));
  const periods = Array.from({ length: turns }, (_, turn) =>
    period(turn, Math.min(CLIP_SECONDS, seconds - turn * CLIP_SECONDS)),
  );
  return manifest(`type="static" mediaPresentationDuration="PT${seconds}S"`, periods);
}

const LIVE_WINDOW_SECONDS = 3600;

/** Counted from 1970, so that every viewer and every start of the server is at the same place. */
export function liveManifest(nowMs: number): string {
  const nowSeconds = nowMs / 1000;
  const last = Math.floor(nowSeconds / CLIP_SECONDS) + 1;
  const first = Math.floor((nowSeconds - LIVE_WINDOW_SECONDS) / CLIP_SECONDS);
  const periods = Array.from({ length: last - first + 1 }, (_, index) => period(first + index));
  const now = new Date(nowMs).toISOString();
  return manifest(
    `type="dynamic" availabilityStartTime="1970-01-01T00:00:00Z" publishTime="${now}" timeShiftBufferDepth="PT${LIVE_WINDOW_SECONDS}S" minimumUpdatePeriod="PT30S" suggestedPresentationDelay="PT16S"`,
    periods,
    `<UTCTiming schemeIdUri="urn:mpeg:dash:utc:direct:2014" value="${now}"/>`,
  );
}
