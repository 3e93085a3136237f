const HIDDEN = '<hidden>';

/** Each finds one form in which a text can tell who the user is, or let others act for them. */
const SECRETS: readonly [RegExp, string][] = [
  // Sign-on codes and tokens of all kinds travel in the queries of addresses.
  [/(\b[a-z][\w+.-]*:\/\/[^\s?#"'<>]*)[?#][^\s"'<>)]*/gi, '$1'],
  [/\b(bearer|basic) +[^\s"',;]+/gi, `$1 ${HIDDEN}`],
  [/\b(\w*(?:token|password|secret|authcode|api_?key)|pin\d?)(["']?\s*[:=]\s*["']?)[^\s"'&,;}]+/gi, `$1$2${HIDDEN}`],
  // Short codes are those of errors.
  [/\b(code["']?\s*[:=]\s*["']?)[^\s"'&,;}]{8,}/gi, `$1${HIDDEN}`],
  [/[^\s/@"'<>(),;:=]+(?:@|%40)[\w-]+(?:\.[\w-]+)+/g, HIDDEN],
  // Digits among letters of both cases are a token's. The hashes in the names of scripts are lower case.
  [/\b(?=[\w-]*\d)(?=[\w-]*[a-z])(?=[\w-]*[A-Z])[\w-]{24,}(?:\.[\w-]+)*/g, HIDDEN],
];

const hideIn = (text: string) => SECRETS.reduce((rest, [secret, shown]) => rest.replace(secret, shown), text);

/** A record's texts without tokens, PINs, sign-on codes and e-mail addresses. */
export const withoutSecrets = (record: object): object =>
  Object.fromEntries(
    Object.entries(record).map(([name, value]) => [name, typeof value === 'string' ? hideIn(value) : value]),
  );

/** The back end's own words in a path are lower case; whatever else stands there names a user, a device or an item. */
const PATH_WORD = /^(?:v\d+|[a-z-]{1,24})$/;

/** The path of an address, in which ids, names and tokens read "*". */
export function pathWithoutIds(url: string): string {
  const path = url.replace(/^[a-z][\w+.-]*:\/\/[^/?#]*/i, '').replace(/[?#].*/s, '');
  return path
    .split('/')
    .map((piece) => (piece === '' || PATH_WORD.test(piece) ? piece : '*'))
    .join('/');
}
