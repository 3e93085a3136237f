import { shownAgeLimitOf } from 'src/services/profiles/ageLimit';
import { onLimitPressed } from './onLimitPressed';

test.each([
  ['no', 16, 16, 'leave'],
  ['no', 16, 18, 'askForPin'],
  ['no', 18, 18, 'leave'],
  ['no', 18, 15, 'save'],
  ['se', 15, 18, 'save'],
  ['dk', -1, 18, 'save'],
  [undefined, 15, 18, 'save'],
])('in %s, with the limit %s, a press on %i: %s', (country, parentalLevel, pressed, outcome) => {
  expect(onLimitPressed(pressed, { parentalLevel }, country)).toBe(outcome);
});

test('without a profile there is nothing to save', () => {
  expect(onLimitPressed(18, undefined, 'no')).toBe('leave');
});

test('the country’s usual limit is marked if the profile has none of its own', () => {
  const ticked = [{ parentalLevel: -1 }, { parentalLevel: null }, undefined, { parentalLevel: 7 }];
  expect(ticked.map((profile) => shownAgeLimitOf(profile, 'no'))).toEqual([16, 16, 16, 7]);
});
