import { startTestDemo } from '../testing/demoClient';

let demo: Awaited<ReturnType<typeof startTestDemo>>;
let token: string;
beforeAll(async () => {
  demo = await startTestDemo();
});
beforeEach(async () => {
  await demo.call('/demo/reset', { method: 'POST' });
  token = (await demo.signIn('lindroth')).accessToken;
});
afterAll(() => demo.stop());

async function names() {
  const { data } = await demo.call('/v1/user/profiles', { token });
  return data.profiles.map(({ name }: { name: string }) => name);
}

test('a repeated request creates only one profile, and a sixth profile is refused', async () => {
  const body = { name: 'Ny', kids: true, parentalLevel: 7, clientRef: 'profile-1' };
  const create = (more = {}) => demo.call('/v1/user/profiles', { method: 'POST', token, body: { ...body, ...more } });
  const [first, second] = [await create(), await create()];
  expect(first.data.profileId).toBe(second.data.profileId);
  expect(await names()).toEqual(['Astrid', 'Elias', 'Mum: TV', 'Smulan', 'Ny']);
  expect((await create({ clientRef: 'profile-2' })).status).toBe(409);
});

test('a change with an unknown field or an invalid value is refused as a whole', async () => {
  const change = (body: object) => demo.call('/v1/user/profiles/lindroth2', { method: 'PUT', token, body });
  expect((await change({ name: 'X', colour: 'red' })).status).toBe(400);
  expect((await change({ name: 'X', parentalLevel: 8 })).status).toBe(400);
  expect(await names()).toContain('Elias');
  expect((await change({ name: 'Elis' })).status).toBe(204);
  expect(await names()).toContain('Elis');
});

test('"initialized" is an operation on the account, not a profile of that id', async () => {
  const { accessToken } = await demo.signIn('nyland');
  const isInitialized = async () => (await demo.call('/v1/user/profiles', { token: accessToken })).data.initialized;
  expect(await isInitialized()).toBe(false);
  await demo.call('/v1/user/profiles/initialized', { method: 'PUT', token: accessToken });
  expect(await isInitialized()).toBe(true);
});

test('requests for a profile that was deleted on another device report this', async () => {
  await demo.call('/v1/user/profiles/lindroth2/active', { method: 'PUT', token });
  await demo.call('/demo/delete-active-profile', { method: 'POST' });
  const { data } = await demo.call('/v1/stream/bookmark?profileId=lindroth2', { token });
  expect(data).toMatchObject({ httpCode: 404, errorCode: 1405 });
});

test('only the account’s own PIN is accepted', async () => {
  const verify = async (pin1: string) =>
    (await demo.call('/v1/user/verify-pin', { method: 'POST', token, body: { pin1 } })).status;
  expect([await verify('1234'), await verify('4321'), await verify('12')]).toEqual([204, 403, 400]);
});
