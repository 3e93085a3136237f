import type { ContentMetadata, ShownItem } from 'src/services/content/types';
import { getPressAction, type PressingViewer } from './getPressAction';

const nowMs = 10_000_000;
const until = (endMs: number, changes: ContentMetadata = {}): ContentMetadata => ({
  air_time_end: endMs / 1000,
  blackedOut: false,
  ...changes,
});
const current = until(nowMs + 1000, { id: 'current' });
const following = until(nowMs + 9000, { id: 'following' });
const ended = until(nowMs - 1000, { id: 'ended' });
const onChannel = (now: ContentMetadata, next: ContentMetadata, future: ContentMetadata = {}) =>
  ({ type: 'tv_now_next', now, next, future }) as ShownItem;

const member: PressingViewer = { mayWatchLive: true, ageLimit: 15 };
const guest: PressingViewer = { mayWatchLive: false, ageLimit: 99 };
const link = { id: 'a', style: { background_image: null }, action: null };

test.each<[string, ShownItem, PressingViewer, string]>([
  ['a film', { type: 'movie' }, guest, 'details'],
  ['a programme', { type: 'program' }, member, 'details'],
  ['a programme, for a guest', { type: 'program' }, guest, 'login'],
  ['a channel’s programmes, for a guest', onChannel(current, following), guest, 'login'],
  ['a channel', { type: 'tv_channel', id: 'channel' }, member, 'play channel'],
  ['a channel, for a guest', { type: 'tv_channel', id: 'channel' }, guest, 'login'],
  ['a configured item', link, guest, 'editorial'],
  ['a person', { type: 'person', first_name: 'Ann' }, member, 'nothing'],
  ['a current programme', onChannel(current, following), member, 'play current'],
  ['a record that is older than the last change of programmes', onChannel(ended, following), member, 'play following'],
  [
    'a programme after one above the age limit',
    onChannel({ ...ended, parental_rating: 18 }, following),
    member,
    'play following',
  ],
  ['a record without the next programme', onChannel(current, { blackedOut: false }), member, 'play current'],
  ['a channel without a guide', onChannel({ blackedOut: false }, { blackedOut: false }), member, 'play channel'],
  ['a record whose programmes have all ended', onChannel(ended, ended), member, 'play channel'],
  [
    'a record of which only the last programme is on air, above the age limit',
    onChannel(ended, ended, { ...current, air_time_start: 1, parental_rating: 18 }),
    member,
    'ageLimit',
  ],
  [
    'a channel whose next programme is blacked out',
    onChannel(current, { ...following, blackedOut: true }),
    member,
    'play current',
  ],
  [
    'a channel whose current programme is blacked out',
    onChannel({ ...current, blackedOut: true }, following),
    member,
    'blackout',
  ],
  [
    'a current programme above the age limit',
    onChannel({ ...current, parental_rating: 18 }, following),
    member,
    'ageLimit',
  ],
  ['a next programme above the age limit', onChannel(ended, { ...following, parental_rating: 18 }), member, 'ageLimit'],
])('what a press on %s does', (_, item, viewer, expected) => {
  const action = getPressAction(item, viewer, nowMs, { id: 'channel' });
  if (action.type === 'play') expect(`play ${action.item.id}`).toBe(expected);
  else expect(action.type === 'blocked' ? action.blockReason : action.type).toBe(expected);
});
