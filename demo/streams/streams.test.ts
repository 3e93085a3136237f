import { startTestDemo } from '../testing/demoClient';

const nowMs = Date.UTC(2026, 2, 14, 19, 40);

let demo: Awaited<ReturnType<typeof startTestDemo>>;
beforeAll(async () => {
  demo = await startTestDemo({ now: () => nowMs });
});
afterAll(() => demo.stop());

const stream = async (path: string) => (await demo.call(`/demo/streams/${path}`)).text;
const numbers = (text: string, form: RegExp) => [...text.matchAll(form)].map(([, number]) => Number(number));

test('a recorded stream is as long as its item', async () => {
  const manifest = await stream('vod/series01s1e1/manifest.mpd');
  const [total] = numbers(manifest, /mediaPresentationDuration="PT(\d+)S"/g);
  const turns = numbers(manifest, /<Period [^>]*duration="PT(\d+)S"/g);
  expect(turns.reduce((sum, seconds) => sum + seconds, 0)).toBe(total);
  expect(total).toBeGreaterThan(600);
});

test('a live stream goes from an hour ago to the present', async () => {
  const starts = numbers(await stream('live/102/manifest.mpd'), /<Period [^>]*start="PT(\d+)S"/g);
  expect(starts[0]).toBeLessThanOrEqual(nowMs / 1000 - 3600);
  expect(starts.at(-1)).toBeGreaterThan(nowMs / 1000);
});

test('a programme that is started over can be watched from its start, and continues', async () => {
  const start = new Date(nowMs - 600_000).toISOString();
  const manifest = await stream(`live/101/manifest.mpd?t=${encodeURIComponent(start)}`);
  expect(manifest).toContain(`availabilityStartTime="${start}"`);
  expect(numbers(manifest, /<Period [^>]*start="PT(\d+)S"/g)[0]).toBe(0);
  expect((await demo.call('/demo/streams/live/102/manifest.mpd?t=yesterday')).status).toBe(400);
});

test('subtitles are as long as the video', async () => {
  const secondsOf = async (file: string) =>
    numbers(await stream(`vod/series01s1e1/${file}`), /#EXTINF:([\d.]+)/g).reduce((sum, seconds) => sum + seconds, 0);
  expect(await secondsOf('text-no.m3u8')).toBe(await secondsOf('track0.m3u8'));
});

test('every part in a playlist can be loaded', async () => {
  const playlist = await stream('live/101/track1.m3u8');
  const parts = new Set(playlist.match(/\/demo\/streams\/parts\/[\w.-]+/g));
  expect(parts.size).toBe(9);
  for (const part of parts) expect([part, (await demo.call(part)).status]).toEqual([part, 200]);
});

test('a channel has no film stream, and a film has no live stream', async () => {
  expect((await demo.call('/demo/streams/live/film001/manifest.mpd')).status).toBe(404);
  expect((await demo.call('/demo/streams/vod/101/manifest.mpd')).status).toBe(404);
});
