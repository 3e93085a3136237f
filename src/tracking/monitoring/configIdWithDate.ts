import { format } from 'date-fns/format';

/**
 * Returns the id of a configuration, in which the time stamp in parentheses is replaced by a date. Returns undefined if
 * there is no time stamp.
 */
export function configIdWithDate(configId = ''): string | undefined {
  const [, timestamp = ''] = configId.match(/\((.*)\)/s) ?? [];
  const updatedMs = new Date(Number(timestamp)).getTime();
  if (!updatedMs) return undefined;
  return configId.replace(timestamp, () => format(updatedMs, 'yyyy-MM-dd HH:mm'));
}
