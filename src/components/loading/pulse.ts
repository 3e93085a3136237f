export const PULSE_MS = 1300;

/** How placeholders breathe: out in 600 ms, 100 ms of rest, back in 600 ms. */
export const pulse = {
  '0%': { opacity: 1 },
  [`${(600 / PULSE_MS) * 100}%`]: { opacity: 0.3 },
  [`${(700 / PULSE_MS) * 100}%`]: { opacity: 0.3 },
  '100%': { opacity: 1 },
};
