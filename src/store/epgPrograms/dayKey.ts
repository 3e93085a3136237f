/** The UTC date. East of UTC a local midnight still has the date of the day before. */
export const dayKey = (date: Date) => date.toISOString().slice(0, date.toISOString().indexOf('T'));
