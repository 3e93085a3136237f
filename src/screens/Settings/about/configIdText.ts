import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';

/** Makes the id of a configuration readable. It ends with the time of the last update: "name (1760000000000)". */
export function configIdText(configId = ''): string {
  return configId.replace(/\((.*)\)/, (_whole, time) => {
    const date = new Date(Number(time || Number.NaN));
    return `(${isValid(date) ? format(date, 'yyyy-MM-dd HH:mm') : ''})`;
  });
}
