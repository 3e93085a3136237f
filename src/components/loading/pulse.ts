export const PULSE_MS = 1300;

/** Placeholders fade out in 600 ms, pause for 100 ms and fade in again in 600 ms. */
export const pulse = {
  '0%': { opacity: 1 },
  [`${(600 / PULSE_MS) * 100}%`]: { opacity: 0.3 },
  [`${(700 / PULSE_MS) * 100}%`]: { opacity: 0.3 },
  '100%': { opacity: 1 },
};
