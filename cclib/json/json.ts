/**
 * JSON values as this library reads them. `JSON.parse` does not serve here: it moves members with number-like names to
 * the front, and the order of the document carries meaning; and it forgets how a number was written, which settings
 * hand on to the host.
 */
export type JsonValue = string | boolean | null | JsonNumber | JsonObject | JsonValue[];

export class JsonNumber {
  constructor(
    /** The number exactly as the text wrote it. */
    readonly written: string,
  ) {}
}

/** Names and values stand at equal positions. A name may be any text, `__proto__` included, and may occur twice. */
export class JsonObject {
  readonly names: string[] = [];
  readonly values: JsonValue[] = [];
}

/** A JSON text that parses back to the value. */
export function jsonText(value: JsonValue): string {
  if (value instanceof JsonNumber) return value.written;
  if (Array.isArray(value)) return `[${value.map(jsonText).join(',')}]`;
  if (value instanceof JsonObject) {
    return `{${value.names.map((name, index) => `${JSON.stringify(name)}:${jsonText(value.values[index]!)}`).join(',')}}`;
  }
  return JSON.stringify(value);
}
