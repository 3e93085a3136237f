/** The UTC date: east of UTC, the date before the one that begins at a local midnight. */
export const dayKey = (date: Date) => date.toISOString().slice(0, date.toISOString().indexOf('T'));
