import { rowTestIds } from './rowTestIds';

test.each([
  ['its place on the page', 'PAGE_LINK', { cards: 'stripe_3_card_' }],
  ['its title where it links to an app', 'APP_LINK', { header: 'Apps', cards: 'Apps_card_' }],
])('the cards of a row are found by %s', (_, type, ids) => {
  const items = [{ action: undefined }, { action: { type } }];
  expect(rowTestIds({ title: 'Apps', items } as never, 3)).toEqual(ids);
});
