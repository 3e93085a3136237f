import { deleteStreamBookmarkRequest } from './bookmarks';
import { send, sent } from './testing/backEnd';

test('the id of a bookmark to delete is encoded, so that it can’t change the rest of the address', async () => {
  send.mockReset();
  send.mockResolvedValue(new Response(null, { status: 204 }));
  const url = 'https://back/v1/stream/bookmark';
  const response = await deleteStreamBookmarkRequest({ accessToken: 't', id: 'a/../b', type: 'asset', url });
  expect(response.status).toBe(204);
  expect(sent().pathname).toBe('/v1/stream/bookmark/asset/a%2F..%2Fb');
});
