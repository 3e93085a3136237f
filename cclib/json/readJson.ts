import { JsonNumber, JsonObject, type JsonValue } from './json';

/** The message contains only the position. An excerpt of the text could reveal the developer passcode in a log. */
export class JsonSyntaxError extends Error {
  override readonly name = 'JsonSyntaxError';
}

/**
 * The maximum depth of nested lists and objects. Real documents stay below it, and no script engine's call stack
 * overflows at this depth.
 */
const MAX_NESTING = 100;

const NUMBER = /-?(?:0|[1-9]\d*)(?:\.\d+)?(?:[eE][+-]?\d+)?/y;

const QUOTE = 0x22;
const COMMA = 0x2c;
const COLON = 0x3a;
const OPENING_BRACKET = 0x5b;
const BACKSLASH = 0x5c;
const CLOSING_BRACKET = 0x5d;
const OPENING_BRACE = 0x7b;
const CLOSING_BRACE = 0x7d;

/** Reads a whole text as one JSON value and throws a `JsonSyntaxError` for anything else. */
export function readJson(text: string): JsonValue {
  return new JsonReader(text).readWhole();
}

class JsonReader {
  private position = 0;
  /**
   * The position of the next backslash. A JSON string that ends before it has no escapes, so it can be copied as it is,
   * which is faster.
   */
  private backslash = -1;

  constructor(private readonly text: string) {}

  readWhole(): JsonValue {
    const value = this.readValue(0);
    this.nextCode();
    if (!this.atEnd()) throw this.unexpected();
    return value;
  }

  private atEnd(): boolean {
    return this.position >= this.text.length;
  }

  private unexpected(): JsonSyntaxError {
    return new JsonSyntaxError(
      this.atEnd() ? `The text ends too early, at ${this.text.length}` : `No JSON at position ${this.position}`,
    );
  }

  /**
   * Skips whitespace and returns the code of the next character without consuming it. Returns NaN at the end of the
   * text.
   */
  private nextCode(): number {
    let code = this.text.charCodeAt(this.position);
    while (code === 0x20 || code === 0x0a || code === 0x0d || code === 0x09) {
      this.position += 1;
      code = this.text.charCodeAt(this.position);
    }
    return code;
  }

  private readValue(depth: number): JsonValue {
    switch (this.nextCode()) {
      case QUOTE:
        return this.readText();
      case OPENING_BRACE:
        return this.readObject(depth + 1);
      case OPENING_BRACKET:
        return this.readArray(depth + 1);
      case 0x74:
        return this.readWord('true', true);
      case 0x66:
        return this.readWord('false', false);
      case 0x6e:
        return this.readWord('null', null);
      default:
        return this.readNumber();
    }
  }

  private readObject(depth: number): JsonObject {
    this.enter(depth);
    const object = new JsonObject();
    if (this.nextCode() === CLOSING_BRACE) {
      this.position += 1;
      return object;
    }
    do {
      if (this.nextCode() !== QUOTE) throw this.unexpected();
      object.names.push(this.readText());
      if (this.nextCode() !== COLON) throw this.unexpected();
      this.position += 1;
      object.values.push(this.readValue(depth));
    } while (this.continues(CLOSING_BRACE));
    return object;
  }

  private readArray(depth: number): JsonValue[] {
    this.enter(depth);
    const array: JsonValue[] = [];
    if (this.nextCode() === CLOSING_BRACKET) {
      this.position += 1;
      return array;
    }
    do {
      array.push(this.readValue(depth));
    } while (this.continues(CLOSING_BRACKET));
    return array;
  }

  private enter(depth: number): void {
    if (depth > MAX_NESTING) throw new JsonSyntaxError(`Nested too deeply at position ${this.position}`);
    this.position += 1;
  }

  /** Consumes a comma and returns true, or consumes the closing character and returns false. */
  private continues(closing: number): boolean {
    const code = this.nextCode();
    if (code !== COMMA && code !== closing) throw this.unexpected();
    this.position += 1;
    return code === COMMA;
  }

  private readText(): string {
    const start = this.position + 1;
    const end = this.text.indexOf('"', start);
    if (end < 0) return this.endsTooEarly();
    if (this.backslash < start) {
      const next = this.text.indexOf('\\', start);
      this.backslash = next < 0 ? Number.POSITIVE_INFINITY : next;
    }
    if (this.backslash < end) return this.readEscapedText(start, end);
    this.position = end + 1;
    return this.text.slice(start, end);
  }

  private readEscapedText(start: number, firstQuote: number): string {
    let end = firstQuote;
    while (this.isEscaped(end)) {
      end = this.text.indexOf('"', end + 1);
      if (end < 0) return this.endsTooEarly();
    }
    try {
      const unescaped: string = JSON.parse(this.text.slice(start - 1, end + 1));
      this.position = end + 1;
      return unescaped;
    } catch {
      // The engine's own error message would quote the text, which may contain the developer passcode.
      throw this.unexpected();
    }
  }

  /** A quote is escaped if the number of backslashes before it is odd. */
  private isEscaped(quote: number): boolean {
    let before = quote;
    while (this.text.charCodeAt(before - 1) === BACKSLASH) before -= 1;
    return (quote - before) % 2 === 1;
  }

  private readNumber(): JsonNumber {
    NUMBER.lastIndex = this.position;
    const match = NUMBER.exec(this.text);
    if (!match) throw this.unexpected();
    this.position = NUMBER.lastIndex;
    return new JsonNumber(match[0]);
  }

  private readWord<Value extends boolean | null>(word: string, value: Value): Value {
    if (!this.text.startsWith(word, this.position)) throw this.unexpected();
    this.position += word.length;
    return value;
  }

  private endsTooEarly(): never {
    this.position = this.text.length;
    throw this.unexpected();
  }
}
