const HEX_DIGITS = 20;

/**
 * An id for one visit to the form for a new profile. If the same request is sent twice, the back end recognises the id
 * and creates only one profile.
 */
export function getClientRef(): string {
  let rest = Date.now();
  let digits = '';
  for (let position = 0; position < HEX_DIGITS; position++) {
    digits += Math.floor((rest + 16 * Math.random()) % 16).toString(16);
    rest = Math.floor(rest / 16);
  }
  return `profile-${digits}-${Date.now()}`;
}
