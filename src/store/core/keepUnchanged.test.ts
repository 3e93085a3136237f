import { keepUnchanged } from './keepUnchanged';

test('only parts with different contents become new objects', () => {
  const previous = { pages: [{ id: 'home', rows: ['a', 'b'] }, { id: 'films' }], layout: { colour: 'red' } };
  const next = JSON.parse(JSON.stringify(previous)) as typeof previous;
  expect(keepUnchanged(previous, next)).toBe(previous);

  next.pages[1] = { id: 'series' };
  const result = keepUnchanged(previous, next);
  expect(result).toEqual(next);
  expect(result.pages[0]).toBe(previous.pages[0]);
  expect(result.layout).toBe(previous.layout);
});

test('the rows of a page stay the same objects when another one is added above them', () => {
  const previous = [{ id: 'films', items: ['a'] }, { id: 'series' }];
  const next = [{ id: 'new' }, { id: 'films', items: ['a'] }, { id: 'series', items: ['b'] }];
  const result = keepUnchanged(previous, next);
  expect(result).toEqual(next);
  expect(result[1]).toBe(previous[0]);
});

test('a list that contains the same id twice stays the same object, too', () => {
  const previous = [1, 2].map((row) => ({ id: 'film', row }));
  const next = previous.map((film) => ({ ...film }));
  expect(keepUnchanged(previous, next)).toBe(previous);
});

test.each([
  [['a', 'b'], ['a']],
  [{ a: 1, b: 2 }, { a: 1 }],
  [{ 0: 'a' }, ['a']],
  [null, { a: null }],
])('%j is replaced by %j', (previous, next) => {
  expect(keepUnchanged(previous, next)).toEqual(next);
});

test('an object that many others refer to is compared only once', () => {
  const rowsThatOpenTheNext = (title: string, onRead = () => {}) => {
    let row: object = { title };
    for (let count = 0; count < 10; count++) {
      const cards = [{ opens: row }, { opens: row }];
      row = {
        get cards() {
          onRead();
          return cards;
        },
      };
    }
    return row;
  };
  const onRead = jest.fn();
  const next = rowsThatOpenTheNext('new', onRead);
  expect(keepUnchanged(rowsThatOpenTheNext('old'), next)).not.toBe(next);
  expect(onRead).toHaveBeenCalledTimes(10);
});
