export type Palette = {
  sky: [string, string, string];
  land: [string, string, string];
  light: string;
  /** The colour of the subject in the landscape. */
  accent: string;
};

const night: Palette[] = [
  {
    sky: ['#071226', '#143a5c', '#3f7f9c'],
    land: ['#1f4a66', '#123049', '#06121f'],
    light: '#ffe2b0',
    accent: '#b5443c',
  },
  {
    sky: ['#160c2c', '#4b2358', '#c2566a'],
    land: ['#4a2450', '#2b1637', '#12081c'],
    light: '#ffd0a1',
    accent: '#e8894f',
  },
  {
    sky: ['#031018', '#0a3d47', '#2fa58c'],
    land: ['#0d434a', '#092a33', '#031016'],
    light: '#d8fff3',
    accent: '#2e9c8d',
  },
  {
    sky: ['#1d0710', '#7a1825', '#e0673c'],
    land: ['#5c1725', '#330d18', '#140509'],
    light: '#ffdfa8',
    accent: '#c93b3b',
  },
  {
    sky: ['#0e151c', '#33424b', '#8d9ca1'],
    land: ['#414f56', '#232e35', '#0b1115'],
    light: '#ffe9b8',
    accent: '#a83f38',
  },
  {
    sky: ['#0b103a', '#33358f', '#a56fd8'],
    land: ['#2d2f7c', '#1a1c55', '#080926'],
    light: '#f3dcff',
    accent: '#e05f9b',
  },
];

const day: Palette[] = [
  {
    sky: ['#2f6fa8', '#8fc3dc', '#fbe6c0'],
    land: ['#7ba7b5', '#45737f', '#17333d'],
    light: '#fff4cf',
    accent: '#c8443a',
  },
  {
    sky: ['#d8643a', '#f4a460', '#fde0a0'],
    land: ['#b8643f', '#7a3b2c', '#2c1414'],
    light: '#fff0cf',
    accent: '#2f7f86',
  },
  {
    sky: ['#5d8f6a', '#b5cf8c', '#f8edb8'],
    land: ['#7da562', '#44703f', '#16301d'],
    light: '#fff6c9',
    accent: '#d9823b',
  },
  {
    sky: ['#e58a9a', '#f7c1a8', '#fff0d0'],
    land: ['#c47f8a', '#7d4a63', '#2e1a30'],
    light: '#fff6e6',
    accent: '#4d6fae',
  },
  {
    sky: ['#1a7f9c', '#74cfd0', '#f2f5cf'],
    land: ['#4f9e9a', '#276a70', '#0c2b33'],
    light: '#ffffff',
    accent: '#f0803c',
  },
  {
    sky: ['#f0b23c', '#f8d27a', '#fff3cc'],
    land: ['#d08a3a', '#8a4f2c', '#331a12'],
    light: '#ffffff',
    accent: '#b8413a',
  },
];

const bright: Palette[] = [
  {
    sky: ['#3a86ff', '#8ecdff', '#fff1b8'],
    land: ['#7bd389', '#3fa66b', '#1d6b52'],
    light: '#fff7cf',
    accent: '#ff6b5c',
  },
  {
    sky: ['#7b4bd6', '#f08ac0', '#ffd9a0'],
    land: ['#f2a65a', '#d96b6b', '#7a3b69'],
    light: '#fff4d6',
    accent: '#3fb8c9',
  },
  {
    sky: ['#0f8b8d', '#6fd6c5', '#fdf0b5'],
    land: ['#f4b860', '#e07a5f', '#7d3f4a'],
    light: '#ffffff',
    accent: '#7b4bd6',
  },
  {
    sky: ['#ff7a59', '#ffb36b', '#fff0b0'],
    land: ['#5cc4a8', '#2f8f8a', '#1b5560'],
    light: '#ffffff',
    accent: '#3a86ff',
  },
];

const both = [...night, ...day];

/** The palettes from which one is chosen for a picture, by the picture's genre. */
const hours: Record<string, Palette[]> = {
  Thriller: night,
  Action: night,
  'Sci-Fi': night,
  Music: night,
  Sport: night,
  Comedy: day,
  Romance: day,
  Lifestyle: day,
  Kids: bright,
  Drama: both,
  Documentary: both,
  News: both,
};

export const palettesFor = (genre: string) => hours[genre] ?? night;
export const isNight = (palette: Palette) => night.includes(palette);
