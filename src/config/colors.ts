export const COLOR = {
  primary: '#FD6100',
  secondary: '#f9a21c',
  error: '#bc0000',
  success: '#4a8c73',
  background: '#060E1D',
  lowContrast: 'rgba(238, 238, 238, 0.7)',
  highContrast: '#EEEEEE',
  selectedChannel: '#666666',
  nowProgram: '#4c4c4c',
  nowTimeline: '#FF1122',
  jumpToDayMarker: '#F5F5F7',
  epgProgramLive: '#353b48',
  CYAN_BLUE: '#192234',
  SAFETY_ORANGE: '#FD6100',
  WARNING: '#FFBB00',
  DARK_GREY: 'rgb(26, 26, 26)',
  RETRY_ERROR_BUTTON: '#2264F4',
  BLACK: '#000000',
  WHITE: '#EEEEEE',
  RED: 'red',
  BLUE_RIBBON: '#1c6fee',
  COD_GRAY: '#151515',
  SILVER: '#c4c4c4',
  WHITE_OVERLAY: (alpha: number) => `rgba(255,255,255,${alpha})`,
  PROFILE_WARNING: '#FDAF7F',
  PROFILE_BACKGROUND: '#081429',
} as const;

/** The colours of log messages, as terminal escape codes. */
export const LogColor = {
  Reset: '\x1b[0m',
  Red: '\x1b[31m',
  Green: '\x1b[32m',
  Yellow: '\x1b[33m',
  Blue: '\x1b[34m',
  Magenta: '\x1b[35m',
  Cyan: '\x1b[36m',
  White: '\x1b[37m',
} as const;

export const lightGrey = (alpha = 1) => `rgba(238,238,238,${alpha})`;
export const whiteTransparent = (alpha = 0) => `rgba(255,255,255,${alpha})`;
export const blackTransparent = (alpha = 0) => `rgba(0,0,0,${alpha})`;
export const backgroundTransparent = (alpha = 0) => `rgba(6, 14, 29,${alpha})`;

/** Whether a #RRGGBB colour is so light that only dark text is readable on it. Any other text counts as dark. */
export function isLightColor(hex: string): boolean {
  const channel = (from: number) => Number.parseInt(hex.slice(from, from + 2), 16);
  // The eye sees green as brighter than red, and red as brighter than blue.
  return 0.299 * channel(1) + 0.587 * channel(3) + 0.114 * channel(5) > 128;
}

/** Converts a #RRGGBB colour of the configuration to one with an opacity. Any other text becomes transparent. */
export function hexColorToRGBA(hex = '', alpha = 0): string {
  if (!/^#[\da-f]{6}/i.test(hex)) return 'transparent';
  const channel = (from: number) => Number.parseInt(hex.slice(from, from + 2), 16);
  return `rgba(${channel(1)}, ${channel(3)}, ${channel(5)}, ${alpha})`;
}
