const unitMillis = { MILLISECOND: 1, SECOND: 1_000, MINUTE: 60_000, HOUR: 3_600_000, DAY: 86_400_000 } as const;

type Unit = keyof typeof unitMillis;

/** Converts amounts of one unit into the others. Results can be fractions. */
export function getUnitConverter(unit: Unit) {
  const into = (target: Unit) => (amount: number) => (amount * unitMillis[unit]) / unitMillis[target];
  return {
    toMillis: into('MILLISECOND'),
    toSeconds: into('SECOND'),
    toMinutes: into('MINUTE'),
    toHours: into('HOUR'),
    toDays: into('DAY'),
  };
}

export const TimeUnit = {
  MILLISECONDS: getUnitConverter('MILLISECOND'),
  SECONDS: getUnitConverter('SECOND'),
  MINUTES: getUnitConverter('MINUTE'),
  HOURS: getUnitConverter('HOUR'),
  DAYS: getUnitConverter('DAY'),
} as const;
