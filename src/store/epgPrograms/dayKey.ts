/**
 * Returns the UTC date of a time, such as "2026-03-09". East of Greenwich, local midnight still belongs to the UTC date
 * of the day before.
 */
export const dayKey = (date: Date) => date.toISOString().slice(0, date.toISOString().indexOf('T'));
