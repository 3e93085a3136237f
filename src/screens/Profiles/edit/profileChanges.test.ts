import type { ContentRating } from 'src/config/types';
import type { Profile } from 'src/services/profiles/profileTypes';
import { profileChanges, ratingAfterSwitch } from './profileChanges';

const rating = (value: number, forKids = value < 16): ContentRating => ({ value, forKids });
const ratings = [rating(0), rating(7), rating(16), rating(18)];
const standard: Profile = { id: '1', name: 'Eva', parentalLevel: 18, avatarId: 'fox' };
const child: Profile = { id: '2', name: 'Kim', kids: true, parentalLevel: 7 };

test.each([
  ['a child gets the lowest limit', standard, true, 'se', ratings, 0],
  ['an adult gets the highest', child, false, 'se', ratings, 18],
  ['an adult in Norway gets the second highest', child, false, 'no', ratings, 16],
  ['an adult in Norway gets the only limit that exists', child, false, 'no', [rating(15)], 15],
  ['a child gets a limit even if none is configured', standard, true, 'se', [], 0],
  ['a profile that is switched back keeps its limit', child, true, 'se', ratings, 7],
])('%s', (_rule, profile, isKids, countryCode, configured, expected) => {
  const currentRating = rating(7);
  expect(ratingAfterSwitch({ profile, isKids, countryCode, ratings: configured, currentRating })?.value).toBe(expected);
});

const sent = (profile: Profile, form: object) =>
  JSON.parse(JSON.stringify(profileChanges(profile, { name: profile.name, isKids: !!profile.kids, ...form })));

test.each([
  ['only the name if nothing has changed', standard, {}, { name: 'Eva' }],
  ['a name as it was typed', standard, { name: ' Eva ' }, { name: ' Eva ' }],
  ['a picture without a blank name', standard, { name: ' ', avatar: { key: 'owl', value: '' } }, { avatarId: 'owl' }],
  ['no picture if the profile has it already', standard, { avatar: { key: 'fox', value: '' } }, { name: 'Eva' }],
  ['a new child’s limit', standard, { isKids: true, rating: rating(0) }, { name: 'Eva', kids: true, parentalLevel: 0 }],
  ['a grown-up’s limit', child, { isKids: false, rating: rating(18) }, { name: 'Kim', kids: false, parentalLevel: 18 }],
  ['only the new limit', child, { rating: rating(0) }, { name: 'Kim', parentalLevel: 0 }],
  ['no kids mode if it was switched back', child, { rating: rating(7) }, { name: 'Kim' }],
])('a save sends %s', (_what, profile, form, expected) => expect(sent(profile, form)).toEqual(expected));
