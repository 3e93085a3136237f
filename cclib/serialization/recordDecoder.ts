import { JsonNumber, JsonObject, type JsonValue } from 'cclib/json/json';
import type { EnumConstant } from 'cclib/model/enumeration';

/**
 * Turns JSON into typed records by tables:
 *
 *     const logo = record('quellar.model.internal.Logo', { mobile: orNull(text), order: otherwise(wholeNumber, 0) });
 *     type Logo = Decoded<typeof logo>; // { mobile: string | null; order: number }
 */

/**
 * The lenient decoder ignores unknown members of an object. It treats an unknown enumeration text like a missing key,
 * so that a new template name doesn't make the whole configuration fail. It treats null in the same way, unless the key
 * accepts null. The strict decoder throws an error in all of these cases.
 */
export type Strictness = 'lenient' | 'strict';

/**
 * The message names the record and the key, but never the value, because messages are logged and the value could be the
 * developer passcode.
 */
export class DecodingError extends Error {
  override readonly name = 'DecodingError';
}

/** Returned for a value that the lenient decoder treats like a missing key. */
const ABSENT = Symbol('absent');

/** Reads one kind of JSON value. */
export type Kind<Value> = (json: JsonValue, strictness: Strictness) => Value | typeof ABSENT;

export type Decoded<K> = K extends Kind<infer Value> ? Exclude<Value, typeof ABSENT> : never;

const wrongForm = (expected: string) => new DecodingError(`expected ${expected}`);

export const text: Kind<string> = (json) => {
  if (typeof json !== 'string') throw wrongForm('a text');
  return json;
};

export const flag: Kind<boolean> = (json) => {
  if (typeof json !== 'boolean') throw wrongForm('true or false');
  return json;
};

export const number: Kind<number> = (json) => {
  if (!(json instanceof JsonNumber)) throw wrongForm('a number');
  return Number(json.written);
};

export const wholeNumber: Kind<number> = (json) => {
  const value = json instanceof JsonNumber ? Number(json.written) : Number.NaN;
  // `| 0` converts a number to a 32-bit integer. If the result differs from the number, the number isn't such an
  // integer.
  if (value !== (value | 0)) throw wrongForm('a whole number of 32 bits');
  return value;
};

export function listOf<Value>(kind: Kind<Value>): Kind<readonly Value[]> {
  return (json, strictness) => {
    if (!Array.isArray(json)) throw wrongForm('a list');
    return json.map((entry) => {
      const value = kind(entry, strictness);
      if (value === ABSENT) throw wrongForm('a known text');
      return value;
    });
  };
}

/**
 * Reads an object whose member names are ids. The result is a map, because an id in the document could be `__proto__`.
 */
export function idMapOf<Value>(kind: Kind<Value>): Kind<ReadonlyMap<string, Value>> {
  return (json, strictness) => {
    if (!(json instanceof JsonObject)) throw wrongForm('an object');
    const map = new Map<string, Value>();
    json.names.forEach((id, index) => {
      const value = kind(json.values[index]!, strictness);
      if (value !== ABSENT) map.set(id, value);
    });
    return map;
  };
}

/**
 * Reads a text as one of an enumeration's constants. `texts` contains the spelling in the document for constants that
 * have a different name there.
 */
export function oneOf<Constant extends EnumConstant>(
  enumeration: { values(): Constant[] },
  texts: { readonly [Name in Constant['name']]?: string } = {},
): Kind<Constant> {
  const byText = new Map(
    enumeration.values().map((constant) => [texts[constant.name as Constant['name']] ?? constant.name, constant]),
  );
  return (json, strictness) => {
    if (typeof json !== 'string') throw wrongForm('a text');
    const constant = byText.get(json);
    if (constant) return constant;
    if (strictness === 'strict') throw wrongForm('one of the known texts');
    return ABSENT;
  };
}

interface Key<Value> {
  readonly kind: Kind<Value>;
  /** The default value, or ABSENT if the key is required. */
  readonly whenAbsent: Value | typeof ABSENT;
  /** Whether `kind` accepts null. */
  readonly readsNull: boolean;
}

export const required = <Value>(kind: Kind<Value>): Key<Value> => ({ kind, whenAbsent: ABSENT, readsNull: false });

/**
 * An optional key with a default value. It doesn't accept null: the lenient decoder then uses the default value, and
 * the strict decoder throws an error.
 */
export const otherwise = <Value>(kind: Kind<Value>, whenAbsent: NoInfer<Value>): Key<Value> => ({
  kind,
  whenAbsent,
  readsNull: false,
});

/** An optional key that accepts null. The default value replaces only a missing key, not null. */
export const orNull = <Value>(kind: Kind<Value>, whenAbsent: NoInfer<Value> | null = null): Key<Value | null> => ({
  kind: (json, strictness) => (json === null ? null : kind(json, strictness)),
  whenAbsent,
  readsNull: true,
});

/** An optional key whose `kind` reads any JSON value, including null. */
export const anyForm = <Value>(kind: Kind<Value>, whenAbsent: NoInfer<Value>): Key<Value> => ({
  kind,
  whenAbsent,
  readsNull: true,
});

type Keys = { readonly [name: string]: Key<unknown> };
type RecordOf<K extends Keys> = { -readonly [Name in keyof K]: K[Name] extends Key<infer Value> ? Value : never };

export function record<K extends Keys>(serialName: string, keys: K): Kind<RecordOf<K>> {
  const byName = new Map<string, Key<unknown>>(Object.entries(keys));
  const whenAbsent = Object.fromEntries(Object.entries(keys).map(([name, key]) => [name, key.whenAbsent]));
  const requiredNames = Object.keys(keys).filter((name) => whenAbsent[name] === ABSENT);

  return (json, strictness) => {
    if (!(json instanceof JsonObject)) throw wrongForm(`an object (${serialName})`);
    const decoded = { ...whenAbsent };
    const { names, values } = json;
    for (let index = 0; index < names.length; index += 1) {
      const name = names[index]!;
      const value = decodeMember(serialName, byName.get(name), name, values[index]!, strictness);
      if (value !== ABSENT) decoded[name] = value;
    }
    const missing = requiredNames.filter((name) => decoded[name] === ABSENT);
    if (missing.length > 0) throw new DecodingError(`${serialName} lacks ${missing.join(', ')}`);
    return decoded as RecordOf<K>;
  };
}

function decodeMember(
  serialName: string,
  key: Key<unknown> | undefined,
  name: string,
  json: JsonValue,
  strictness: Strictness,
): unknown {
  if (!key) {
    if (strictness === 'strict') throw new DecodingError(`${serialName} has a member that is not one of its keys`);
    return ABSENT;
  }
  if (json === null && !key.readsNull && strictness === 'lenient') return ABSENT;
  try {
    return key.kind(json, strictness);
  } catch (error) {
    if (error instanceof DecodingError) throw new DecodingError(`${serialName}.${name}: ${error.message}`);
    throw error;
  }
}
