/**
 * JSON values as this library reads them. `JSON.parse` is not used, for two reasons. It moves members with numeric
 * names to the front, although the order of the document matters. It also loses how a number was written, and hosts get
 * numbers in settings as they were written.
 */
export type JsonValue = string | boolean | null | JsonNumber | JsonObject | JsonValue[];

export class JsonNumber {
  constructor(
    /** The number as it is written in the JSON text, for example `1.0`. */
    readonly written: string,
  ) {}
}

/** `names[i]` belongs to `values[i]`. A name may be any text, even `__proto__`, and may occur twice. */
export class JsonObject {
  readonly names: string[] = [];
  readonly values: JsonValue[] = [];
}

/** Returns the value as JSON text. */
export function jsonText(value: JsonValue): string {
  if (value instanceof JsonNumber) return value.written;
  if (Array.isArray(value)) return `[${value.map(jsonText).join(',')}]`;
  if (value instanceof JsonObject) {
    return `{${value.names.map((name, index) => `${JSON.stringify(name)}:${jsonText(value.values[index]!)}`).join(',')}}`;
  }
  return JSON.stringify(value);
}
