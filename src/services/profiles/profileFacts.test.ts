import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { NEW_PROFILE_ITEM } from 'src/screens/Profiles/select/newProfileItem';
import english from 'src/translations/texts/en.json';
import { AGE_RATINGS, getAgeRating, KIDS_AGE_RATINGS } from './ageRatings';
import { getClientRef } from './getClientRef';
import { getInitialsFromName, validateProfileName } from './profileNames';
import { getProfileType } from './profileTypes';

test('every text of the profile screens is in the dictionary', () => {
  const ratings = [...Object.values(AGE_RATINGS), ...Object.values(KIDS_AGE_RATINGS)];
  const keys = [...Object.values(PROFILE_TEXT_KEYS), ...ratings.flatMap((rating) => Object.values(rating ?? {}))];
  expect(keys.filter((key) => !(key in english))).toEqual([]);
  expect(keys).toContain(NEW_PROFILE_ITEM.name);
});

test.each([
  [undefined, 'PROFILE_AGE_RATING_LIMIT_0_TEXT'],
  [-1, 'PROFILE_AGE_RATING_LIMIT_0_TEXT'],
  [18, 'PROFILE_AGE_RATING_LIMIT_18_TEXT'],
  [3, undefined],
])('the limit %s reads %s', (level, text) => {
  expect(getAgeRating(level)?.text).toBe(text);
});

test.each([
  ['  anna  maria berg ', 'AM', true],
  ['k', 'K', true],
  ['   ', '', false],
  [undefined, '', false],
])('the name "%s" has the initials "%s"', (name, initials, isValid) => {
  expect(getInitialsFromName(name)).toBe(initials);
  expect(validateProfileName(name)).toBe(isValid);
});

test('the account owner’s profile counts as a kids profile if it is one', () => {
  expect(getProfileType({ kids: true, default: true })).toBe('kids');
  expect(getProfileType({ default: true })).toBe('default');
  expect(getProfileType({})).toBe('standard');
});

test('each visit to the form for a new profile has its own reference', () => {
  const reference = getClientRef();
  expect(reference).toMatch(/^profile-[0-9a-f]{20}-\d{13}$/);
  expect(getClientRef()).not.toBe(reference);
});
