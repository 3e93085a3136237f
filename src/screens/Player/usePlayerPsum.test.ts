import { startStore } from 'src/store/testing/startStore';
import { getCatchupPsumUrl, getLivePsumUrl } from './usePlayerPsum';

const startBackEnd = (path: string, response: { status?: number; body?: unknown }) =>
  startStore({}, { [path]: () => response });

test('requests the address of a channel for this user and device', async () => {
  const { sent } = startBackEnd('/v1/playout/channel/7', { body: { stream: { url: 'https://a/b.mpd' } } });
  expect(await getLivePsumUrl('7', 'DASH', null, false, 'p1')).toBe('https://a/b.mpd');
  expect(sent).toMatchObject([
    {
      query: { streamType: 'DASH', entitlementTag: 'tag', startOver: 'false', airingId: 'p1' },
      authorization: 'Bearer access',
    },
  ]);
  expect(sent[0]?.query).not.toHaveProperty('widevineLevel');
});

test.each([
  ['a service that fails', { status: 500 }],
  ['a response without a stream', { body: {} }],
])('%s gives no address', async (_reason, response) => {
  const { sent } = startBackEnd('/v1/playout/catchup/p1', response);
  expect(await getCatchupPsumUrl('p1', 'DASH', 'L1')).toBeUndefined();
  expect(sent).toMatchObject([{ query: { widevineLevel: 'L1' } }]);
});

test('sends no request without an id, or with an id that would change the path', async () => {
  const { sent } = startBackEnd('/', {});
  expect([await getLivePsumUrl(undefined, 'DASH'), await getCatchupPsumUrl('..', 'DASH')]).toEqual([
    undefined,
    undefined,
  ]);
  expect(sent).toEqual([]);
});
