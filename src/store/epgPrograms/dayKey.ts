/** The UTC date of a time. East of UTC, local midnight still belongs to the UTC date of the day before. */
export const dayKey = (date: Date) => date.toISOString().slice(0, date.toISOString().indexOf('T'));
