import { rowQuery, startTestDemo } from '../testing/demoClient';

const HOUR_MS = 3_600_000;
const nowMs = Date.UTC(2026, 2, 14, 19, 40);

let demo: Awaited<ReturnType<typeof startTestDemo>>;
beforeAll(async () => {
  demo = await startTestDemo({ now: () => nowMs });
});
afterEach(() => demo.call('/demo/reset', { method: 'POST' }));
afterAll(() => demo.stop());

const detailQuery = 'country=no&language=no&entitlementTag=tag&streamType=DASH&imageContext=detailLandscape';
interface Programme {
  airingId: string;
  channelId: string;
  startTimeMillis: number;
  endTimeMillis: number;
  seriesId?: string;
}

async function guide(startMs: number, endMs: number, channelIds: string): Promise<Programme[]> {
  const query = `country=no&language=no&entitlementTag=tag&startTs=${startMs}&endTs=${endMs}&channelIds=${channelIds}`;
  return (await demo.call(`/v1/epg/epg-list?${query}`)).data.items;
}

test('the guide has no gaps, and `now` is the current programme', async () => {
  const items = await guide(nowMs - 48 * HOUR_MS, nowMs + 48 * HOUR_MS, '103');
  const gaps = items.filter((item, index) => index > 0 && item.startTimeMillis !== items[index - 1]!.endTimeMillis);
  expect(gaps).toEqual([]);

  const { data } = await demo.call(`/v1/epg/epg-now?${rowQuery}&channelIds=103`);
  const onAir = items.find((item) => item.startTimeMillis <= nowMs && item.endTimeMillis > nowMs);
  expect(data.items).toHaveLength(1);
  expect(data.items[0].now.airingId).toBe(onAir?.airingId);
  expect(data.items[0].next.startTimeMillis).toBe(onAir?.endTimeMillis);
  expect(data.nextUpdateTime).toBeGreaterThan(nowMs);
});

test('the pages of a row don’t repeat any items', async () => {
  const page = async (offset: number) =>
    (await demo.call(`/v1/medialist/FILMS_ALL?${rowQuery.replace('offset=0', `offset=${offset}`)}`)).data;
  const [first, second] = [await page(0), await page(15)];
  const ids = [...first.items, ...second.items].map(({ assetId }: { assetId: string }) => assetId);
  expect(new Set(ids).size).toBe(30);
  expect(first.totalCount).toBeGreaterThan(200);
});

test('a kids profile gets only titles for kids within its age limit', async () => {
  const { data } = await demo.call(`/v1/search?${rowQuery}&searchTerm=a&contentType=MOVIE&parentalLevel=6&kids=true`);
  expect(data.items.length).toBeGreaterThan(3);
  for (const { genres, parentalRating } of data.items) expect([genres, parentalRating <= 6]).toEqual([['Barn'], true]);
});

test('a film for kids is related to other films, too, but a kids profile only gets those for kids', async () => {
  const related = async (limit: string) =>
    (await demo.call(`/v1/related/asset/film008?language=no&entitlementTag=tag&streamType=DASH${limit}`)).data.items;
  const isForKids = ({ genres }: { genres: string[] }) => genres[0] === 'Barn';
  expect((await related('')).every(isForKids)).toBe(false);
  const shown = await related('&parentalLevel=7&kids=true');
  expect(shown.length).toBeGreaterThan(3);
  expect(shown.every(isForKids)).toBe(true);
});

test('a series lists its episodes, and each but the last one has a next episode', async () => {
  const { data } = await demo.call(`/v1/series/series01?${detailQuery}&seriesId=series01`);
  const episodes = data.seasons.flatMap((season: { episodes: { assetId: string }[] }) => season.episodes);
  const next = async (id: string) =>
    (await demo.call(`/v1/series/series01/play-next?${detailQuery}&episodeAssetId=${id}`)).data;
  expect((await next(episodes[0].assetId)).item.assetId).toBe(episodes[1].assetId);
  expect(await next(episodes.at(-1).assetId)).toEqual({});
});

test.each([-6, 150])(
  'the details of a series on television contain a broadcast of %i hours from now',
  async (hours) => {
    const startMs = nowMs + hours * HOUR_MS;
    const programme = (await guide(startMs, startMs + 6 * HOUR_MS, '109')).find(({ seriesId }) => seriesId)!;
    const { seriesId, airingId } = programme;
    const { data } = await demo.call(`/v1/series/${seriesId}?${detailQuery}&seriesId=${seriesId}&airingId=${airingId}`);
    expect(data.airingId).toBe(airingId);
    const airings = data.seasons.flatMap((season: { episodes: Programme[] }) => season.episodes);
    expect(airings.map((entry: Programme) => entry.airingId)).toContain(airingId);
  },
);

test('the next episode after a past programme is on the same channel, and can always be watched', async () => {
  const past = await guide(nowMs - 48 * HOUR_MS, nowMs - 24 * HOUR_MS, '101');
  const next = async ({ airingId, seriesId }: Programme) =>
    (await demo.call(`/v1/series/${seriesId}/play-next?${detailQuery}&episodeAiringId=${airingId}`)).data.item;
  const followers = (await Promise.all(past.filter(({ seriesId }) => seriesId).map(next))).filter(Boolean);
  expect(followers.length).toBeGreaterThan(3);
  expect(followers.filter(({ catchup, channelId }) => !catchup || channelId !== '101')).toEqual([]);
});

test('a film can be bought only after a confirmation on the purchase page, and is then owned', async () => {
  const { accessToken: token, userName } = await demo.signIn('solveig');
  const { data } = await demo.call('/v1/transactions/asset/film005/offers?language=no&entitlementTag=tag', { token });
  const { offerId } = data.offers[1];
  const buy = async () =>
    (await demo.call('/v1/transactions/purchase', { method: 'POST', token, body: { assetId: 'film005', offerId } }))
      .status;
  expect(await buy()).toBe(400);

  const asset = Buffer.from(JSON.stringify([{ type: 'placeholder', target: 'movieTitle', value: '<b>Isen' }]));
  const page = await demo.call(
    `/sso/rest/v1/oauth/authorize-purchase?${new URLSearchParams({
      client_id: 'and-mob-vqno',
      offer_id: offerId,
      username: userName,
      response_type: 'code',
      state: 'state',
      asset: asset.toString('base64'),
      verify_purchase: 'true',
    })}`,
  );
  expect(page.text).not.toContain('<b>Isen');
  const [, confirm = ''] = /href="([^"]+)"/.exec(page.text) ?? [];
  const { headers } = await demo.call(confirm.replaceAll('&#38;', '&'));
  expect(headers.get('location')).toMatch(/code=[^&]+&client_id=and-mob-vqno&state=state/);
  expect(await buy()).toBe(204);

  const owned = await demo.call(
    '/v1/user/entitlements?entitlementTag=tag&includeActiveTvods=true&country=no&language=no',
    { token },
  );
  expect(owned.data.activeTvods).toEqual([{ assetId: 'film005', est: true }]);
});

test('bookmarks belong to a profile, and appear in its continue-watching row', async () => {
  const { accessToken: token } = await demo.signIn('lindroth');
  const save = (assetId: string, currentPosition: number) =>
    demo.call('/v1/stream/bookmark', {
      method: 'POST',
      token,
      body: { assetId, currentPosition, sessionId: 's', deviceId: 'd', profileId: 'lindroth2' },
    });
  await save('film001', 600);
  await save('film002', 100_000);
  const watching = async (profileId: string) => {
    const { data } = await demo.call(`/v1/stream/continue-watching?${rowQuery}&profileId=${profileId}`, { token });
    return data.items.map(({ assetId }: { assetId: string }) => assetId);
  };
  expect(await watching('lindroth2')).toEqual(['film001']);
  expect(await watching('lindroth1')).toEqual([]);
  await save('series02s1e2', 600);
  const remove = async (path: string) =>
    (await demo.call(`/v1/stream/bookmark/${path}?profileId=lindroth2`, { method: 'DELETE', token })).status;
  expect(await remove('airing/series02s1e2')).toBe(404);
  expect([await remove('asset/film001'), await remove('asset/series02s1e2')]).toEqual([204, 204]);
  expect(await watching('lindroth2')).toEqual([]);
});
