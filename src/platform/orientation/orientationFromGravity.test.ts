import { orientationFromGravity } from './orientationFromGravity';

test.each([
  ['upright', { x: 0, y: -1, z: 0 }, 'PORTRAIT'],
  ['upside down', { x: 0, y: 1, z: 0 }, 'PORTRAIT-UPSIDEDOWN'],
  ['on its left side', { x: -0.9, y: 0.1, z: -0.4 }, 'LANDSCAPE-LEFT'],
  ['on its right side', { x: 0.9, y: 0.1, z: -0.4 }, 'LANDSCAPE-RIGHT'],
  ['on a table', { x: 0.1, y: -0.1, z: -0.99 }, 'FACE-UP'],
  ['on its screen', { x: 0.1, y: -0.1, z: 0.99 }, 'FACE-DOWN'],
  ['between two sides', { x: -0.68, y: -0.73, z: 0 }, 'LANDSCAPE-RIGHT'],
])('a device held %s', (_how, gravity, held) => {
  expect(orientationFromGravity(gravity, 'LANDSCAPE-RIGHT')).toBe(held);
});
