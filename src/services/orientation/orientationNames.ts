export const ORIENTATION = {
  PORTRAIT: 'PORTRAIT',
  LANDSCAPE_RIGHT: 'LANDSCAPE-RIGHT',
  LANDSCAPE_LEFT: 'LANDSCAPE-LEFT',
  FACE_UP: 'FACE-UP',
  FACE_DOWN: 'FACE-DOWN',
  PORTRAIT_UPSIDEDOWN: 'PORTRAIT-UPSIDEDOWN',
  UNKNOWN: 'UNKNOWN',
} as const;
export type ORIENTATION = (typeof ORIENTATION)[keyof typeof ORIENTATION];

/**
 * Converts the name of an orientation. "LANDSCAPE" becomes UNKNOWN, because it is the name of a lock that allows both
 * landscape orientations.
 */
export const orientationOf = (name: string): ORIENTATION =>
  Object.values(ORIENTATION).find((orientation) => orientation === name) ?? ORIENTATION.UNKNOWN;
