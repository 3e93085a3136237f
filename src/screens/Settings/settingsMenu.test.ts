import { ageLimitTexts, type MenuViewer, settingsMenu } from './settingsMenu';

const viewer: MenuViewer = { isSignedIn: true, isKid: false, hasDeveloperOptions: false, hasSupport: true };

test.each<[string, Partial<MenuViewer>, string[]]>([
  ['a guest can sign in', { isSignedIn: false }, ['language about login']],
  ['a user has an account', {}, ['language ageRating', 'videoQuality about consents support logout']],
  ['a child changes nothing of the account', { isKid: true }, ['language ageRating']],
])('%s', (_fact, changes, sections) => {
  expect(settingsMenu({ ...viewer, ...changes }).map(({ entries }) => entries.join(' '))).toEqual(sections);
});

test('a profile without an age limit of its own has that of its country', () => {
  const profile = { id: '1', name: 'Solveig', parentalLevel: -1 };
  expect(ageLimitTexts(profile, 'no').subtitle).toBe('PROFILE_AGE_RATING_LIMIT_16_TEXT');
  expect(ageLimitTexts(profile, 'se').subtitle).toBe('PROFILE_AGE_RATING_LIMIT_18_TEXT');
});
