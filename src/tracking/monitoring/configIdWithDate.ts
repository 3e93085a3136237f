import { format } from 'date-fns/format';

/**
 * Returns a configuration's id with its time stamp, which is in parentheses, written as a date. Returns undefined if
 * there is no time stamp.
 */
export function configIdWithDate(configId = ''): string | undefined {
  const [, timestamp = ''] = configId.match(/\((.*)\)/s) ?? [];
  const updatedMs = new Date(Number(timestamp)).getTime();
  if (!updatedMs) return undefined;
  return configId.replace(timestamp, () => format(updatedMs, 'yyyy-MM-dd hh:mm'));
}
