import { itemChange } from './itemChange';

const program = { id: 'news', channel_id: 'c1' };
const onAir = { isLive: true, channelId: 'c1' };
const recorded = { isLive: false, channelId: 'c1' };

test.each([
  ['the first item', { id: 'film' }, undefined, recorded, 'goesOn'],
  ['the same item with newer data', { id: 'news', title: 'News' }, program, onAir, 'same'],
  ['the same item, as a receiver reports it', { id: 'news', ignoreCast: true }, program, onAir, 'same'],
  ['an item that already plays, under another id', { id: 'weather', ignoreCast: true }, program, recorded, 'goesOn'],
  ['the channel of the live programme', { id: 'c1' }, program, onAir, 'goesOn'],
  ['the channel of a recorded programme', { id: 'c1' }, program, recorded, 'another'],
  ['another channel', { id: 'c2' }, program, onAir, 'another'],
])('compares the current item with %s', (_, item, currentItem, derived, change) => {
  expect(itemChange(item, currentItem, derived)).toBe(change);
});
