import { overrideOs } from 'src/platform/os';
import { startStore } from 'src/store/testing/startStore';
import { appendQueryParams } from './appendQueryParams';
import { buildQuery, getParentalProps } from './filters';
import { getRequestUrl } from './getRequestUrl';

afterEach(() => overrideOs(undefined));

const source = (...filter: string[]) =>
  ({ Service: 'Vod', request: { method: 'medialist' }, params: { filter } }) as never;

test.each([
  [['id[films]'], 'https://back.end/v1/medialist/films', {}],
  [['id[a b-1]'], 'https://back.end/v1/medialist/a%20b-1', { id: 'a b-1' }],
  [['id[..]'], undefined, { id: '..' }],
  [['sort[title]', 'sort[year]', 'limit[3]'], 'https://back.end/v1/medialist/:id', { sort: 'year', limit: 15 }],
])('the filters %j are converted into an address and a query', (filters, url, query) => {
  startStore({ Vod: { medialist: '/v1/medialist/:id' } }, {});
  expect(getRequestUrl(source(...filters))).toBe(url);
  const fixed = 'limit' in query ? { limit: 15 } : {};
  expect(buildQuery(filters, fixed)).toEqual(query);
});

test('a data source without a route has no address', () => {
  startStore({}, {});
  expect(getRequestUrl(source())).toBeUndefined();
});

test.each([
  [{ parentalLevel: 0 }, ['parentalLevel[0]', 'kids[false]']],
  [{ parentalLevel: 7, kids: true }, ['parentalLevel[7]', 'kids[true]']],
  [{ parentalLevel: -1, kids: true }, []],
  [undefined, []],
])('the profile %j filters by %j', (profile, filters) => {
  expect(getParentalProps(profile)).toEqual(filters);
});

test('parameters are added after existing ones, without encoding', () => {
  expect(appendQueryParams('https://a.b/c', { one: 1, two: 'x y' })).toBe('https://a.b/c?one=1&two=x y');
});
