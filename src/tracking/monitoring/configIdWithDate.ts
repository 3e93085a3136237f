import { format } from 'date-fns/format';

/** Writes the time stamp in the parentheses of a configuration's id as a date; nothing without a time stamp. */
export function configIdWithDate(configId = ''): string | undefined {
  const [, timestamp = ''] = configId.match(/\((.*)\)/s) ?? [];
  const updatedMs = new Date(Number(timestamp)).getTime();
  if (!updatedMs) return undefined;
  return configId.replace(timestamp, () => format(updatedMs, 'yyyy-MM-dd hh:mm'));
}
