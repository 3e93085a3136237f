/** Marks a field without a default value. Callers of the constructor must pass it. */
export const given = undefined;

/**
 * The default value of each field. For a field that callers must pass, this is `given`. `toString` shows the fields in
 * the order of this table.
 */
type FieldTable<Fields> = {
  readonly [Name in keyof Fields]-?: undefined extends Fields[Name] ? Exclude<Fields[Name], undefined> : undefined;
};

type FieldValues<Fields> = { readonly [Name in keyof Fields]-?: Exclude<Fields[Name], undefined> };

interface ValueOperations<Fields> {
  equals(other: unknown): boolean;
  hashCode(): number;
  toString(): string;
  /**
   * Returns a copy with the given fields replaced. Pass `undefined` to clear a field; a field that is left out keeps
   * its value.
   */
  copy(changes?: Partial<Fields>): this;
}

type ValueRecordClass<Fields> = new (
  // A record whose fields all have defaults can be made without arguments.
  ...fields: Record<string, never> extends Fields ? [fields?: Fields] : [fields: Fields]
) => FieldValues<Fields> & ValueOperations<Fields>;

/**
 * The base class of an immutable record with structural equality. An absent field holds null.
 *
 *     interface ImageFields { tablet?: string | null; mobile: string }
 *     class Image extends valueRecord<ImageFields>('Image', { tablet: null, mobile: given }) {}
 *     new Image({ mobile: 'm.png' }).toString() // Image(tablet=null, mobile=m.png)
 *
 * The first argument is the name that `toString` shows. The name of the class can't be used for this, because minified
 * builds rename classes.
 */
export function valueRecord<Fields extends object>(
  recordName: string,
  table: FieldTable<Fields>,
): ValueRecordClass<Fields> {
  const names = Object.keys(table);
  const defaults: unknown[] = Object.values(table);

  class ValueRecord {
    [field: string]: unknown;

    constructor(fields: Record<string, unknown> = {}) {
      // Creating a record takes most of its time in this loop, and a configuration has thousands of records. An indexed
      // loop is the fastest kind.
      for (let index = 0; index < names.length; index += 1) {
        const name = names[index]!;
        const value = fields[name];
        this[name] = value === undefined ? (defaults[index] ?? null) : value;
      }
    }

    equals(other: unknown): boolean {
      if (this === other) return true;
      if (!(other instanceof ValueRecord) || other.constructor !== this.constructor) return false;
      return names.every((name) => valuesEqual(this[name], other[name]));
    }

    hashCode(): number {
      return names.reduce((hash, name) => (Math.imul(hash, 31) + hashOf(this[name])) | 0, 0);
    }

    toString(): string {
      return `${recordName}(${names.map((name) => `${name}=${textOf(this[name])}`).join(', ')})`;
    }

    copy(changes: Record<string, unknown> = {}): ValueRecord {
      const fields: Record<string, unknown> = {};
      for (const name of names) {
        // Tests with `in`, because a field that is passed as undefined must be cleared.
        fields[name] = name in changes ? (changes[name] ?? null) : this[name];
      }
      return new (this.constructor as typeof ValueRecord)(fields);
    }
  }

  return ValueRecord as unknown as ValueRecordClass<Fields>;
}

interface Comparable {
  equals(other: unknown): boolean;
  hashCode(): number;
}

const isComparable = (value: object): value is Comparable => 'equals' in value && 'hashCode' in value;

/**
 * Compares two field values: records by their own `equals`, lists in order, maps by key, and anything else by identity.
 */
function valuesEqual(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (typeof a !== 'object' || typeof b !== 'object' || a === null || b === null) return a === b;
  if (Array.isArray(a)) {
    return Array.isArray(b) && a.length === b.length && a.every((value, index) => valuesEqual(value, b[index]));
  }
  if (a instanceof Map) {
    return (
      b instanceof Map &&
      a.size === b.size &&
      [...a].every(([key, value]) => b.has(key) && valuesEqual(value, b.get(key)))
    );
  }
  return isComparable(a) && a.equals(b);
}

const identityHashes = new WeakMap<object, number>();
let lastIdentityHash = 0;

function identityHash(value: object): number {
  const known = identityHashes.get(value);
  if (known !== undefined) return known;
  lastIdentityHash = (lastIdentityHash + 1) | 0;
  identityHashes.set(value, lastIdentityHash);
  return lastIdentityHash;
}

function hashOfText(text: string): number {
  let hash = 0;
  for (let index = 0; index < text.length; index += 1) hash = (Math.imul(hash, 31) + text.charCodeAt(index)) | 0;
  return hash;
}

/** A 32-bit hash that is equal for values that are equal under `valuesEqual`. */
export function hashOf(value: unknown): number {
  if (value === null || value === undefined) return 0;
  if (typeof value !== 'object') return hashOfText(String(value));
  if (Array.isArray(value)) return value.reduce((hash, entry) => (Math.imul(hash, 31) + hashOf(entry)) | 0, 1);
  if (value instanceof Map) {
    // The hashes of the entries are added up, because a sum doesn't depend on their order. Maps with the same entries
    // are equal in any order.
    return [...value].reduce((sum, [key, entry]) => (sum + (hashOf(key) ^ hashOf(entry))) | 0, 0);
  }
  return isComparable(value) ? value.hashCode() : identityHash(value);
}

/** Returns a field value as a text. A list becomes "[a, b]", and a missing value becomes "null". */
export function textOf(value: unknown): string {
  if (value === null || value === undefined) return 'null';
  if (Array.isArray(value)) return `[${value.map(textOf).join(', ')}]`;
  if (value instanceof Map) return `{${[...value].map(([key, entry]) => `${key}=${textOf(entry)}`).join(', ')}}`;
  return String(value);
}
