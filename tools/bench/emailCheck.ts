import { validateEmail } from '../../src/screens/Onboarding/login/validateCredentials';
import { print } from './client';

/** Checks three very long texts. A regular expression that tries every possible match would take minutes for them. */
export function measureLongestEmailCheck() {
  const begun = performance.now();
  for (const part of ['a', 'a.', 'a-a.']) validateEmail(`${part.repeat(100_000)}@${part.repeat(100_000)}!`);
  print('three very long e-mail addresses', `${Math.round(performance.now() - begun)} ms to reject`);
}
