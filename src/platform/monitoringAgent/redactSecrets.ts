const REDACTED = '<hidden>';

/**
 * Patterns with their replacements. Each finds one kind of text that identifies the user, or that would let others act
 * for the user.
 */
const SECRETS: readonly [RegExp, string][] = [
  // Removes the query and the fragment of an address, which may contain sign-on codes and tokens.
  [/(\b[a-z][\w+.-]*:\/\/[^\s?#"'<>]*)[?#][^\s"'<>)]*/gi, '$1'],
  [/\b(bearer|basic) +[^\s"',;]+/gi, `$1 ${REDACTED}`],
  [/\b(\w*(?:token|password|secret|authcode|api_?key)|pin\d?)(["']?\s*[:=]\s*["']?)[^\s"'&,;}]+/gi, `$1$2${REDACTED}`],
  // Codes with fewer than 8 characters are error codes, and stay.
  [/\b(code["']?\s*[:=]\s*["']?)[^\s"'&,;}]{8,}/gi, `$1${REDACTED}`],
  [/[^\s/@"'<>(),;:=]+(?:@|%40)[\w-]+(?:\.[\w-]+)+/g, REDACTED],
  // A long word that contains digits, lower case and upper case letters is a token. The hashes in the names of scripts
  // have no upper case letters, and stay.
  [/\b(?=[\w-]*\d)(?=[\w-]*[a-z])(?=[\w-]*[A-Z])[\w-]{24,}(?:\.[\w-]+)*/g, REDACTED],
];

const redact = (text: string) => SECRETS.reduce((rest, [secret, shown]) => rest.replace(secret, shown), text);

/** Hides tokens, PINs, sign-on codes and e-mail addresses in the texts of a record. */
export const redactSecrets = (record: object): object =>
  Object.fromEntries(
    Object.entries(record).map(([name, value]) => [name, typeof value === 'string' ? redact(value) : value]),
  );

/** The fixed words in the back end's paths are lower case. Everything else identifies a user, a device or an item. */
const PATH_WORD = /^(?:v\d+|[a-z-]{1,24})$/;

/** Returns the path of an address, with "*" in place of ids, names and tokens. */
export function redactPath(url: string): string {
  const path = url.replace(/^[a-z][\w+.-]*:\/\/[^/?#]*/i, '').replace(/[?#].*/s, '');
  return path
    .split('/')
    .map((piece) => (piece === '' || PATH_WORD.test(piece) ? piece : '*'))
    .join('/');
}
