import { findLink } from './findLink';

test.each([
  [
    'Read on: https://a.dk/b?c=d http://x',
    { plainText: 'Read on: ', link: 'https://a.dk/b?c=d', url: 'https://a.dk/b?c=d' },
  ],
  ['Read on:\nwww.a.dk/b\n', { plainText: 'Read on:\n', link: 'www.a.dk/b', url: 'https://www.a.dk/b' }],
  ['Nothing more', { plainText: 'Nothing more' }],
])('finds the link in %j', (text, found) => {
  expect(findLink(text)).toEqual(found);
});
