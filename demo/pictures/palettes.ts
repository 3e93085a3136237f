export type Palette = { sky: [string, string, string]; land: [string, string, string]; light: string };

export const palettes: Palette[] = [
  { sky: ['#0b1a3a', '#275b7a', '#e9a66b'], land: ['#2c5871', '#173a52', '#081a2b'], light: '#ffe2b0' },
  { sky: ['#1c0f35', '#6b2a5b', '#f0795a'], land: ['#5a2b56', '#341a3f', '#170b22'], light: '#ffd0a1' },
  { sky: ['#04121f', '#0c4a52', '#3fc1a0'], land: ['#0f4a50', '#0a2d36', '#04151c'], light: '#c9fff0' },
  { sky: ['#3d5a80', '#98c1d9', '#f4ead5'], land: ['#7d9fb8', '#456782', '#1d3347'], light: '#ffffff' },
  { sky: ['#2a0a12', '#8f1d2c', '#f08a4b'], land: ['#6d1b2a', '#3b0f1b', '#17060b'], light: '#ffdfa8' },
  { sky: ['#101820', '#3a4750', '#a7b4b8'], land: ['#4a5960', '#28343b', '#0d1418'], light: '#f3f7f7' },
  { sky: ['#0e1446', '#3c3fa5', '#c58bf2'], land: ['#33358a', '#1d1f5c', '#0a0b2a'], light: '#f3dcff' },
  { sky: ['#21452b', '#6f9a4d', '#f2dd8b'], land: ['#4b7840', '#274c2c', '#0e2214'], light: '#fff6c9' },
  { sky: ['#5b2a1a', '#c96a35', '#f9d08a'], land: ['#8f4a2a', '#55281a', '#220f0a'], light: '#fff0cf' },
  { sky: ['#06283d', '#1363a6', '#7fd3f2'], land: ['#1c5d8c', '#0e3757', '#051a2b'], light: '#e9fbff' },
];

export const brightPalettes: Palette[] = [
  { sky: ['#3a86ff', '#8ecdff', '#fff1b8'], land: ['#7bd389', '#3fa66b', '#1d6b52'], light: '#fff7cf' },
  { sky: ['#7b4bd6', '#f08ac0', '#ffd9a0'], land: ['#f2a65a', '#d96b6b', '#7a3b69'], light: '#fff4d6' },
  { sky: ['#0f8b8d', '#6fd6c5', '#fdf0b5'], land: ['#f4b860', '#e07a5f', '#7d3f4a'], light: '#ffffff' },
];
