const HEX_DIGITS = 20;

/** Names one visit to the creation form: the back end creates no second profile for a reference that it knows. */
export function getClientRef(): string {
  let rest = Date.now();
  let digits = '';
  for (let position = 0; position < HEX_DIGITS; position++) {
    digits += Math.floor((rest + 16 * Math.random()) % 16).toString(16);
    rest = Math.floor(rest / 16);
  }
  return `profile-${digits}-${Date.now()}`;
}
