/**
 * Readers check data from outside: responses of the back end, or responses that the last run has stored. Each reader
 * returns a value of its type or undefined, and never throws. A table of readers therefore both checks an object and
 * defines its type.
 *
 * A valid object or list is returned itself, not as a copy. A day of the guide has thousands of them, and copying them
 * all would take noticeable time.
 */
type Reader<Value> = (value: unknown) => Value;
export type Read<AnyReader extends Reader<unknown>> = Exclude<ReturnType<AnyReader>, undefined>;

/** Accepts numbers, too, because some services send numeric ids and titles as numbers. */
export function text(value: unknown): string | undefined {
  if (typeof value === 'string') return value;
  return typeof value === 'number' ? String(value) : undefined;
}

/** Unlike `text`, this accepts no numbers. */
export const url = (value: unknown) => (typeof value === 'string' ? value : undefined);

/**
 * The address of a picture. The back end still sends some with `http://`, which phones refuse. Only the beginning
 * changes, because a picture's address may contain that of its original as a parameter.
 */
export const pictureUrl = (value: unknown) => url(value)?.replace(/^http:/, 'https:');

export const flag = (value: unknown) => (typeof value === 'boolean' ? value : undefined);

export function number(value: unknown): number | undefined {
  const read = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined;
}

/**
 * Accepts a text or a number. A text that contains a number stays a text, so use this only for values that are shown,
 * or compared as numbers.
 */
export const textOrNumber = (value: unknown) => (typeof value === 'string' ? value : number(value));

/** The end of the year 9999. All calendar functions work up to this time. */
const MAX_TIME_MS = 253_402_300_799_999;

/** Milliseconds since the epoch. */
export function time(value: unknown): number | undefined {
  const ms = number(value);
  return ms !== undefined && Math.abs(ms) <= MAX_TIME_MS ? ms : undefined;
}

/** Like `time`, but also accepts a date as a text. */
export const timeOrDate = (value: unknown) =>
  time(value) ?? (typeof value === 'string' ? time(Date.parse(value)) : undefined);

/** Like `time`, but a numeric text is returned as a text. */
export const timeAsSent = (value: unknown) => (time(value) === undefined ? undefined : (value as number | string));

/** Returns a reader that returns `fallback` when `read` returns undefined. */
export const withDefault =
  <Value>(read: Reader<Value | undefined>, fallback: Value): Reader<Value> =>
  (value) =>
    read(value) ?? fallback;

/** Returns a reader that also accepts null, for fields in which null has a meaning. */
export const nullable =
  <Value>(read: Reader<Value>): Reader<Value | null> =>
  (value) =>
    value === null ? null : read(value);

export const oneOf =
  <const Value>(...known: Value[]): Reader<Value | undefined> =>
  (value) =>
    known.find((one) => one === value);

/** Reads a list. Entries that can't be read are left out. */
export const listOf =
  <Value>(read: Reader<Value | undefined>): Reader<Value[] | undefined> =>
  (value) => {
    if (!Array.isArray(value)) return undefined;
    const entries: Value[] = [];
    let isSound = true;
    for (const one of value) {
      const entry = read(one);
      if (entry !== undefined) entries.push(entry);
      if (entry !== one) isSound = false;
    }
    return isSound ? value : entries;
  };

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export type PlainValue = string | number | boolean;

const isPlain = (value: unknown): value is PlainValue =>
  typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean';

/** For objects whose field names are not known in advance. Keeps only texts, numbers and flags. */
export function plainValues(value: unknown): Record<string, PlainValue> | undefined {
  if (!isRecord(value)) return undefined;
  const plain = Object.entries(value).filter((entry): entry is [string, PlainValue] => isPlain(entry[1]));
  return Object.fromEntries(plain);
}

type Fields = Record<string, Reader<unknown>>;

/** Fields whose reader can return undefined are optional, except for the `needed` ones. */
type ReadRecord<Table extends Fields, Needed> = {
  [Name in keyof Table as undefined extends ReturnType<Table[Name]> ? Extract<Name, Needed> : Name]: Exclude<
    ReturnType<Table[Name]>,
    undefined
  >;
} & {
  [Name in keyof Table as undefined extends ReturnType<Table[Name]> ? Exclude<Name, Needed> : never]?: ReturnType<
    Table[Name]
  >;
};

function fieldsBefore(end: string, value: Record<string, unknown>): Record<string, unknown> {
  const fields: Record<string, unknown> = {};
  for (const name in value) {
    if (name === end) break;
    fields[name] = value[name];
  }
  return fields;
}

/**
 * Reads an object. Fields that are not in the table are left out. Returns undefined if a `needed` field is missing or
 * an empty text.
 */
export function record<Table extends Fields, Needed extends keyof Table & string = never>(
  fields: Table,
  ...needed: Needed[]
): Reader<ReadRecord<Table, Needed> | undefined> {
  // The table is copied to an object without a prototype. Otherwise `readers["constructor"]` would find a function that
  // isn't a reader.
  const readers: Partial<Fields> = Object.assign(Object.create(null), fields);
  const fallbacks = Object.entries(fields).filter(([, read]) => read(undefined) !== undefined);
  return (value) => {
    if (!isRecord(value)) return undefined;
    // At the first wrong or unknown field, create a new object and add only the good fields to it. Real responses have
    // dozens of unknown fields in each object. Copying all fields and then deleting the unknown ones would take several
    // times as long.
    let result: Record<string, unknown> | undefined;
    for (const name in value) {
      const given = value[name];
      const field = readers[name]?.(given);
      if (!result) {
        if (field === given) continue;
        result = fieldsBefore(name, value);
      }
      if (field !== undefined) result[name] = field;
    }
    result ??= value;
    for (const [name, read] of fallbacks) {
      if (result[name] !== undefined) continue;
      if (result === value) result = { ...value };
      result[name] = read(undefined);
    }
    return needed.every((name) => result[name] !== undefined && result[name] !== '')
      ? (result as ReadRecord<Table, Needed>)
      : undefined;
  };
}

/** Some gateways send the description of an error with a success status. It has one of these fields. */
const ERROR_FIELDS = ['errorCode', 'httpCode', 'error', 'errors', 'message'];

/**
 * For a response with a list. Some services leave the list out if it is empty, so a missing one is read as empty. But an
 * error isn't an empty list: it would replace what the client knows.
 */
export const withEmptyList =
  <Value>(name: string, read: Reader<Value>): Reader<Value> =>
  (value) => {
    const lacksList = isRecord(value) && ![name, ...ERROR_FIELDS].some((field) => value[field]);
    return read(lacksList ? { ...value, [name]: [] } : value);
  };
