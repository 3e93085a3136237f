/**
 * The drawings of all icons. They use a grid of 24 by 24 with a margin of 2, and strokes of 1.75 with round ends.
 * Filled parts are used only where an outline would be too dense. `tools/art` draws the raster icons from this table,
 * too.
 */
export interface IconArt {
  /** Path data drawn as strokes. */
  line?: string;
  /** Path data that is filled and also stroked, so that its corners are as round as the ends of the lines. */
  solid?: string;
}

export const ICON_GRID = 24;
export const ICON_STROKE = 1.75;

const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`;
/** A stroke without length only consists of its two round ends, which makes a dot. */
const dot = (x: number, y: number) => `M${x} ${y}h.01`;
const screen = 'M5 5h14a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V7a2 2 0 0 1 2-2z';
const play = 'M10.4 9.1v5.8l4.9-2.9z';
const cast =
  'M3.5 8.25V7A1.75 1.75 0 0 1 5.25 5.25h13.5A1.75 1.75 0 0 1 20.5 7v10a1.75 1.75 0 0 1-1.75 1.75H14M3.5 15.25a3.5 3.5 0 0 1 3.5 3.5M3.5 11.75a7 7 0 0 1 7 7M3.75 18.5h.01';
const eye = 'M2.75 12S6 5.75 12 5.75 21.25 12 21.25 12 18 18.25 12 18.25 2.75 12 2.75 12z';
const heart =
  'M12 20.25S3.75 15.4 3.75 9.4A4.4 4.4 0 0 1 12 7.35 4.4 4.4 0 0 1 20.25 9.4C20.25 15.4 12 20.25 12 20.25z';

export const iconArt = {
  home: { line: 'M3.5 11 12 3.75 20.5 11M5.75 9.25V20h4.1v-5.5h4.3V20h4.1V9.25' },
  tv: { line: `${screen}M8.5 20.25h7` },
  tvSolid: { solid: screen, line: 'M8.5 20.25h7' },
  onDemand: { line: circle(12, 12, 8.75), solid: play },
  movies: {
    line: 'M5 4.25h14a1.5 1.5 0 0 1 1.5 1.5v12.5a1.5 1.5 0 0 1-1.5 1.5H5a1.5 1.5 0 0 1-1.5-1.5V5.75A1.5 1.5 0 0 1 5 4.25zM8 4.25v15.5M16 4.25v15.5M3.5 9.4H8M3.5 14.6H8M16 9.4h4.5M16 14.6h4.5M8 12h8',
  },
  kids: {
    line: `${circle(12, 13, 7.25)}M6.4 8.4A2.6 2.6 0 1 1 9.6 6.1M14.4 6.1a2.6 2.6 0 1 1 3.2 2.3M9.5 15.25a3.4 3.4 0 0 0 5 0${dot(9.4, 11.9)}${dot(14.6, 11.9)}`,
  },
  series: {
    line: 'M5 9.75h14a1.5 1.5 0 0 1 1.5 1.5v7.5a1.5 1.5 0 0 1-1.5 1.5H5a1.5 1.5 0 0 1-1.5-1.5v-7.5A1.5 1.5 0 0 1 5 9.75zM5.5 6.75h13M7.75 3.75h8.5',
    solid: 'M10.9 13v4l3.3-2z',
  },
  bookmarkSolid: { solid: 'M7.25 3.75h9.5a1 1 0 0 1 1 1v15.5L12 16.25l-5.75 4V4.75a1 1 0 0 1 1-1z' },
  heart: { line: heart },
  heartSolid: { solid: heart },
  star: { line: 'M12 3.5l2.6 5.35 5.9.83-4.28 4.12 1.03 5.85L12 16.85l-5.25 2.8 1.03-5.85L3.5 9.68l5.9-.83z' },
  payPerView: {
    line: 'M4.5 6h15a1 1 0 0 1 1 1v2.6a2.45 2.45 0 0 0 0 4.8V17a1 1 0 0 1-1 1h-15a1 1 0 0 1-1-1v-2.6a2.45 2.45 0 0 0 0-4.8V7a1 1 0 0 1 1-1z',
    solid: play,
  },
  search: { line: `${circle(10.75, 10.75, 6.75)}M15.75 15.75l4.75 4.75` },
  settings: {
    line: `M10.2 5.5L10.7 3.1L13.3 3.1L13.8 5.5L15.3 6.2L17.3 4.8L19.2 6.7L17.8 8.7L18.5 10.2L20.9 10.7L20.9 13.3L18.5 13.8L17.8 15.3L19.2 17.3L17.3 19.2L15.3 17.8L13.8 18.5L13.3 20.9L10.7 20.9L10.2 18.5L8.7 17.8L6.7 19.2L4.8 17.3L6.2 15.3L5.5 13.8L3.1 13.3L3.1 10.7L5.5 10.2L6.2 8.7L4.8 6.7L6.7 4.8L8.7 6.2z${circle(12, 12, 2.75)}`,
  },
  menu: { line: 'M4 6.5h16M4 12h16M4 17.5h16' },
  back: { line: 'M14.75 4.75 7.5 12l7.25 7.25' },
  expand: { line: 'M5.5 9l6.5 6.5L18.5 9' },
  forward: { line: 'M9.25 4.75 16.5 12l-7.25 7.25' },
  close: { line: 'M5.75 5.75l12.5 12.5M18.25 5.75l-12.5 12.5' },
  check: { line: 'M5.25 12.6l4.4 4.4 9.1-9.75' },
  more: { solid: `${circle(12, 5.75, 1)}${circle(12, 12, 1)}${circle(12, 18.25, 1)}` },
  moreDots: { solid: `${circle(5.75, 12, 1)}${circle(12, 12, 1)}${circle(18.25, 12, 1)}` },
  person: { solid: `${circle(12, 9.25, 2.9)}M5.9 18.75a6.1 5.1 0 0 1 12.2 0z` },
  emptyAvatar: { line: `${circle(12, 12, 9)}${circle(12, 9.75, 2.9)}M6.2 18.75a6.2 5.2 0 0 1 11.6 0` },
  cast: { line: cast },
  /** Shown while a receiver is connected. */
  castConnected: { line: cast, solid: 'M7 8.5h10.25v7H13a10.5 10.5 0 0 0-6-5z' },
  speaker: {
    line: 'M4 9.5h3.25L12 5.5v13l-4.75-4H4a.75.75 0 0 1-.75-.75v-3.5A.75.75 0 0 1 4 9.5zM15.25 9.25a4 4 0 0 1 0 5.5M18 6.75a7.6 7.6 0 0 1 0 10.5',
  },
  airPlay: {
    line: 'M7 17H5a2 2 0 0 1-2-2V7a2 2 0 0 1 2-2h14a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2h-2',
    solid: 'M12 14.75l4.25 5h-8.5z',
  },
  eye: { line: `${eye}${circle(12, 12, 2.75)}` },
  eyeClosed: { line: `${eye}M4.5 19.5l15-15` },
  globe: { line: `${circle(12, 12, 8.75)}M3.25 12h17.5M12 3.25c-5 5-5 12.5 0 17.5M12 3.25c5 5 5 12.5 0 17.5` },
  info: { line: `${circle(12, 12, 8.75)}M12 11.25v5${dot(12, 7.9)}` },
  list: {
    line: `M8.5 6.25h12M8.5 12h12M8.5 17.75h12${dot(4.25, 6.25)}${dot(4.25, 12)}${dot(4.25, 17.75)}`,
  },
  logOut: {
    line: 'M10 3.75H5.75a1.5 1.5 0 0 0-1.5 1.5v13.5a1.5 1.5 0 0 0 1.5 1.5H10M9.5 12h11M16.25 7.75 20.5 12l-4.25 4.25',
  },
  logIn: {
    line: 'M14 3.75h4.25a1.5 1.5 0 0 1 1.5 1.5v13.5a1.5 1.5 0 0 1-1.5 1.5H14M3.5 12h11M10.25 7.75 14.5 12l-4.25 4.25',
  },
  subtitles: { line: `${screen}M6.75 13.25h4M14 13.25h3.25M6.75 9.75h2.5M12.5 9.75h4.75M9 20.25h6` },
  support: {
    line: 'M4.25 15.5V12a7.75 7.75 0 0 1 15.5 0v3.5M4.25 13.25h2a1 1 0 0 1 1 1v3.5a1 1 0 0 1-1 1h-.5a1.5 1.5 0 0 1-1.5-1.5zM19.75 13.25h-2a1 1 0 0 0-1 1v3.5a1 1 0 0 0 1 1h.5a1.5 1.5 0 0 0 1.5-1.5zM18.75 18.75a3 3 0 0 1-3 2.25H13',
  },
  play: { solid: 'M7.5 4.75v14.5L19 12z' },
  catchup: { line: 'M4.1 9.2a8.5 8.5 0 1 1-.6 3.3M3.75 4.75v4.5h4.5M12 7.5V12l3 1.9' },
  marker: {
    line: 'M12 20.75s6.75-6.1 6.75-11a6.75 6.75 0 0 0-13.5 0c0 4.9 6.75 11 6.75 11z',
    solid: circle(12, 9.75, 1.4),
  },
} satisfies Record<string, IconArt>;

export type IconName = keyof typeof iconArt;
