import { TZDateMini } from '@date-fns/tz';

interface PrimeTime {
  timeZone: string;
  hour: number;
}

const norway: PrimeTime = { timeZone: 'Europe/Oslo', hour: 21 };

/** The prime time of each country, by country code. */
export const countrySettings: Readonly<Record<string, PrimeTime | undefined>> = {
  no: norway,
  dk: { timeZone: 'Europe/Copenhagen', hour: 20 },
  se: { timeZone: 'Europe/Stockholm', hour: 20 },
  fi: { timeZone: 'Europe/Helsinki', hour: 21 },
};

/**
 * Returns when prime time begins in the user's country on the day of `date`. The device's time zone decides which day
 * that is.
 */
export function primeTimeOf(countryCode: string | undefined, date: Date | number): number {
  const { timeZone, hour } = countrySettings[countryCode ?? ''] ?? norway;
  const day = new Date(date);
  return new TZDateMini(day.getFullYear(), day.getMonth(), day.getDate(), hour, timeZone).getTime();
}
