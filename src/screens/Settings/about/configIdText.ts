import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';

/** A configuration's id ends in the time of its last update: "name (1760000000000)". */
export function configIdText(configId = ''): string {
  return configId.replace(/\((.*)\)/, (_whole, time) => {
    const date = new Date(Number(time || Number.NaN));
    return `(${isValid(date) ? format(date, 'yyyy-MM-dd hh:mm') : ''})`;
  });
}
