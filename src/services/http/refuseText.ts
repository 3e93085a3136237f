/**
 * A gateway's own page comes with a good status, as on a network that wants a log-in first. Read as data it would pass
 * for an empty answer.
 */
export function refuseText<Data>(data: Data): Data {
  if (typeof data === 'string') throw new Error('The reply is a text in place of data.');
  return data;
}
