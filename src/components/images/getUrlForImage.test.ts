import { configuredImageUrl } from './getUrlForImage';

test('a background is requested in the screen’s size, whatever size its configured address contains', () => {
  const wanted = 'https://i.mg/1?fit=cover&width=720&height=640.5';
  expect(configuredImageUrl('https://i.mg/1?fit=cover&width=100&HEIGHT=200', 720, 640.5)).toBe(wanted);
  expect(configuredImageUrl('https://i.mg/1?fit=cover', 720, 640.5)).toBe(wanted);
});
