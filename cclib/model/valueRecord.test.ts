/*
 * Checks the shared behaviour of value records and enumerations on small sample types. `Tile`
 * combines the kinds of fields that `valuesEqual` treats differently: texts, a constant, a list of
 * records, a map and a plain object. The record tests mostly start from `nested()` and change one
 * thing, so that a failure points to one rule.
 */
import { type ConstantOf, enumeration } from 'cclib/model/enumeration';
import { given, valueRecord } from 'cclib/model/valueRecord';

const Shape = enumeration('quellar.model.Shape', ['ROUND', 'SQUARE']);
type Shape = ConstantOf<typeof Shape>;

interface TileFields {
  id: string;
  title?: string | null;
  shape?: Shape;
  tiles?: readonly Tile[];
  sizes?: ReadonlyMap<string, number> | null;
  link?: object | null;
}
/**
 * The order of this table determines the text that the `toString` test expects.
 */
class Tile extends valueRecord<TileFields>('Tile', {
  id: given,
  title: null,
  shape: Shape.ROUND,
  tiles: [],
  sizes: null,
  link: null,
}) {}

interface OtherFields {
  id: string;
}
/**
 * Comes from a separate `valueRecord` call and so has a base class of its own. `equals` rejects it
 * at the `instanceof` test, although the ids match.
 */
class Other extends valueRecord<OtherFields>('Other', { id: given }) {}

describe('a value record', () => {
  // A function, so that each call builds new objects and equality can't result from identity.
  const nested = () => new Tile({ id: 'a', tiles: [new Tile({ id: 'b', title: 'B' })], sizes: new Map([['m', 1]]) });

  it('equals a record with the same content, and has the same hash code', () => {
    expect(nested().equals(nested())).toBe(true);
    expect(nested().hashCode()).toBe(nested().hashCode());
  });

  // In the case of the empty text both records have the same hash code, because null and '' both
  // hash to 0. Only `equals` tells them apart.
  it.each([
    ['a field differs', nested().copy({ title: 'other' })],
    ['a nested field differs', nested().copy({ tiles: [new Tile({ id: 'b' })] })],
    ['a map differs', nested().copy({ sizes: new Map([['l', 1]]) })],
    ['an absent text is compared with an empty one', nested().copy({ title: '' })],
    ['the record is of another type', new Other({ id: 'a' })],
    ['there is nothing to compare with', null],
  ])('does not equal when %s', (_, other) => {
    expect(nested().equals(other)).toBe(false);
  });

  it('compares objects without an `equals` function by identity', () => {
    const link = { url: 'x' };
    const tile = new Tile({ id: 'a', link });
    expect(tile.equals(new Tile({ id: 'a', link }))).toBe(true);
    // The link's hash is a number remembered for that object, so both tiles get the same one.
    expect(tile.hashCode()).toBe(new Tile({ id: 'a', link }).hashCode());
    expect(tile.equals(new Tile({ id: 'a', link: { url: 'x' } }))).toBe(false);
  });

  it('is copied with changes, and a field that is passed as undefined is cleared', () => {
    const tile = nested().copy({ title: 'T' });
    const copy = tile.copy({ id: 'c' });
    expect([copy.id, copy.title]).toEqual(['c', 'T']);
    // The copy is shallow: an unchanged list is the same array, not a new one.
    expect(copy.tiles).toBe(tile.tiles);
    expect(copy).toBeInstanceOf(Tile);
    expect(tile.copy({ title: undefined }).title).toBeNull();
  });

  it('shows its fields as a text, in declared order', () => {
    expect(String(nested())).toBe(
      'Tile(id=a, title=null, shape=ROUND, tiles=[Tile(id=b, title=B, shape=ROUND, tiles=[], sizes=null, link=null)], sizes={m=1}, link=null)',
    );
  });
});

describe('an enumeration', () => {
  it('finds the shared constant by its exact name', () => {
    expect(Shape.valueOf('SQUARE')).toBe(Shape.SQUARE);
    expect([Shape.SQUARE.name, Shape.SQUARE.ordinal, String(Shape.SQUARE)]).toEqual(['SQUARE', 1, 'SQUARE']);
  });

  // `__proto__` and `values` would be found by a lookup on a plain object or on the enumeration
  // itself. `valueOf` searches a map that contains just the constants, so they fail like any
  // unknown name.
  it.each(['square', '', '__proto__', 'values'])('throws an error for the name "%s"', (name) => {
    expect(() => Shape.valueOf(name)).toThrow(`No enum constant quellar.model.Shape.${name}`);
  });

  it('returns a new list of its constants each time', () => {
    // Removes `SQUARE` from the returned list. If `values` handed out a shared list, the next call
    // would lack it.
    Shape.values().pop();
    expect(Shape.values()).toEqual([Shape.ROUND, Shape.SQUARE]);
  });
});
