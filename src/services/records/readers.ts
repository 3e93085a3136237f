/**
 * Read what comes from outside: a reply of the back end, or what the last run has kept of one. Each reader gives a value of
 * its type or nothing, and never throws. So a table of readers is both the check of a record and its type.
 *
 * A record or list in which nothing is wrong is given as it came: a day of the guide has thousands, and copies of them all
 * would keep its viewer waiting.
 */
type Reader<Value> = (value: unknown) => Value;
export type Read<AnyReader extends Reader<unknown>> = Exclude<ReturnType<AnyReader>, undefined>;

/** Ids and titles that are numbers come as such from some services. */
export function text(value: unknown): string | undefined {
  if (typeof value === 'string') return value;
  return typeof value === 'number' ? String(value) : undefined;
}

/** Unlike other texts, a number is none. */
export const address = (value: unknown) => (typeof value === 'string' ? value : undefined);

export const flag = (value: unknown) => (typeof value === 'boolean' ? value : undefined);

export function number(value: unknown): number | undefined {
  const read = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined;
}

/** For what comes as either and is only shown, or compared as a number. */
export const textOrNumber = (value: unknown) => (typeof value === 'string' ? value : number(value));

/** The end of the year 9999: no calendar function fails before it. */
const LATEST_MS = 253_402_300_799_999;

/** Milliseconds since the epoch. */
export function time(value: unknown): number | undefined {
  const ms = number(value);
  return ms !== undefined && Math.abs(ms) <= LATEST_MS ? ms : undefined;
}

/** The same, left a text where it is one. */
export const timeAsSent = (value: unknown) => (time(value) === undefined ? undefined : (value as number | string));

/** A value that must not be missing. */
export const or =
  <Value>(read: Reader<Value | undefined>, fallback: Value): Reader<Value> =>
  (value) =>
    read(value) ?? fallback;

/** Where null says something of its own. */
export const orNull =
  <Value>(read: Reader<Value>): Reader<Value | null> =>
  (value) =>
    value === null ? null : read(value);

export const oneOf =
  <const Value>(...known: Value[]): Reader<Value | undefined> =>
  (value) =>
    known.find((one) => one === value);

/** The entries that can be read: one that can't costs itself only. */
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

/** Under names that nobody knows beforehand, what is neither a record nor a list. */
export function plainValues(value: unknown): Record<string, PlainValue> | undefined {
  if (!isRecord(value)) return undefined;
  const plain = Object.entries(value).filter((entry): entry is [string, PlainValue] => isPlain(entry[1]));
  return Object.fromEntries(plain);
}

type Fields = Record<string, Reader<unknown>>;

/** Fields whose reader may give nothing are optional, but for those that the record needs. */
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

/** Fields that the table doesn't name are left behind. Nothing comes of a record without what it needs, or with `""`. */
export function record<Table extends Fields, Needed extends keyof Table & string = never>(
  fields: Table,
  ...needed: Needed[]
): Reader<ReadRecord<Table, Needed> | undefined> {
  // Without a prototype: a name like "constructor" must find nothing.
  const readers: Partial<Fields> = Object.assign(Object.create(null), fields);
  const fallbacks = Object.entries(fields).filter(([, read]) => read(undefined) !== undefined);
  return (value) => {
    if (!isRecord(value)) return undefined;
    // Made anew from the first field that is wrong or unknown on: real replies have dozens of those in each record, and
    // taking them out of a copy one by one takes several times as long.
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
