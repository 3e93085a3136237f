import { validateEmail } from '../../src/screens/Onboarding/login/validateCredentials';
import { print } from './client';

/** The costly texts for a pattern that tries every way to read them. */
export function measureLongestEmailCheck() {
  const begun = performance.now();
  for (const part of ['a', 'a.', 'a-a.']) validateEmail(`${part.repeat(100_000)}@${part.repeat(100_000)}!`);
  print('three endless e-mail addresses', `${Math.round(performance.now() - begun)} ms to refuse`);
}
