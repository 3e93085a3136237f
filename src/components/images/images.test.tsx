import { render, screen } from '@testing-library/react-native';
import { getMenuIcon } from './getMenuIcon';
import { getParentalRatingIcon } from './getParentalRatingIcon';
import { getEye } from './Images';

const menuNames = [
  'ico_home',
  'ico_tv',
  'ico_tv_solid',
  'ico_on_demand',
  'ico_movies',
  'ico_kids',
  'ico_series',
  'ico_bookmark_solid',
  'ico_star',
  'ico_pay_per_view',
];

test('every icon name of the configuration has a drawing of its own, and no other name has one', () => {
  const icons = menuNames.map(getMenuIcon);
  expect(icons).not.toContain(undefined);
  expect(new Set(icons).size).toBe(icons.length);
  for (const unknown of ['', 'ico_bookmark', 'constructor']) expect(getMenuIcon(unknown)).toBeUndefined();
});

test('every age rating has a drawing that differs from the others', () => {
  const drawings = [...Array(19).keys(), 99].map((level) => {
    const Rating = getParentalRatingIcon(level)!;
    const { toJSON, unmount } = render(<Rating fill="white" />);
    const drawing = JSON.stringify(toJSON());
    unmount();
    return drawing;
  });
  expect(new Set(drawings).size).toBe(drawings.length);
  for (const unrated of [-1, 19, '7', undefined]) expect(getParentalRatingIcon(unrated)).toBeUndefined();
});

test('an icon takes its colour from a fill as well as from a stroke', () => {
  const Home = getMenuIcon('ico_home')!;
  const { toJSON, rerender } = render(<Home fill="#123456" />);
  const filled = JSON.stringify(toJSON());
  rerender(<Home stroke="#123456" />);
  expect(JSON.stringify(screen.toJSON())).toBe(filled);
});

test('the eye is closed while the password is hidden', () => {
  expect(getEye(true)).toEqual(require('src/assets/Login/ico_eye_closed.png'));
  expect(getEye(false)).toEqual(require('src/assets/Login/ico_eye.png'));
});
