/** "1:05" or "1:02:05". Fractions of a second are cut off. Can also run on the UI thread. */
export function convertTime(seconds: number): string {
  'worklet';
  const total = Math.abs(seconds);
  const hours = Math.floor(total / 3600);
  const minutes = Math.floor((total / 60) % 60);
  const rest = String(Math.floor(total % 60)).padStart(2, '0');
  return hours ? `${hours}:${String(minutes).padStart(2, '0')}:${rest}` : `${minutes}:${rest}`;
}

/** Like `convertTime`, but with a minus sign for negative numbers. */
export function secondsToTime(seconds: number): string {
  'worklet';
  return seconds < 0 ? `-${convertTime(seconds)}` : convertTime(seconds);
}
