const twoDigits = (number: number) => String(number).padStart(2, '0');

/** A duration in seconds as "1h 2min05sec", or as "1:02:05" with `isClock`. Empty for a duration of 0. */
export function convertHMS(value: number | string | undefined, isClock = false): string {
  if (!value) return '';
  const total = typeof value === 'number' ? value : Number.parseInt(value, 10) || 0;
  const hours = Math.floor(total / 3600);
  const minutes = Math.floor((total % 3600) / 60);
  const seconds = Math.floor(total % 60);
  if (isClock) return `${hours ? `${hours}:` : ''}${twoDigits(minutes)}:${twoDigits(seconds)}`;
  return [hours && `${hours}h `, minutes && `${minutes}min`, seconds && `${twoDigits(seconds)}sec`]
    .filter(Boolean)
    .join('');
}
