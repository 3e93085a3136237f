import type { ItemKind, ShownItem } from './kindOf';
import { kindOf } from './kindOf';

const editorial = { id: 'e', style: { background_image: '/picture.svg' } };

test.each<[ItemKind, ShownItem]>([
  ['editorial', { ...editorial, action: { type: 'PAGE_LINK' } }],
  ['editorial', { ...editorial, action: { type: 'PLAY_AUDIO' } }],
  ['editorial', { ...editorial, action: null }],
  ['channel', { type: 'tv_channel', id: '1' }],
  ['nowNext', { type: 'tv_channel', now: {}, next: {} }],
  ['person', { type: 'person', first_name: 'Solveig' }],
  ['content', { type: 'episode' }],
])('%s: %j', (kind, item) => {
  expect(kindOf(item)).toBe(kind);
});
