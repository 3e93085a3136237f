import { validateEmail } from './validateCredentials';

test.each(['a@b.no', 'eva.berg@mail.example.com', 'eva-b_1@my-mail.dk'])('%s is a valid address', (email) => {
  expect(validateEmail(email)).toBe('');
});

test.each([
  '',
  'eva+tv@mail.no',
  'eva..b@mail.no',
  '.eva@mail.no',
  'eva@mail',
  'eva@mail.n',
  'eva@mail.info',
  'åse@mail.no',
])('"%s" is no valid address', (email) => expect(validateEmail(email)).toBe('SCREEN_EMAILFIELD_INCORRECT'));
