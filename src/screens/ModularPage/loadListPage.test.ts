import type { ModuleSource } from 'src/config/types';
import { LIST_START, type ListPage, type ListPosition, loadListPage } from './loadListPage';

const PAGE_SIZE = 2;

const editorial = (id: string): ModuleSource => ({
  id,
  editorialItem: { id, style: { background_image: null }, action: null },
});
const list = (id: string, size?: number): ModuleSource => ({
  id,
  dynamicDataSource: { request: { method: id }, params: { size } },
});

/** A back end whose lists hold as many items as it is told, and answer with pages of two. */
const backEnd =
  (totals: Record<string, number>) => async (source: { request?: { method?: string } }, offset: number) => {
    const method = source.request?.method ?? '';
    const total = totals[method];
    if (total === undefined) return null;
    const left = Math.max(0, Math.min(PAGE_SIZE, total - offset));
    return {
      total_items: total,
      items: Array.from({ length: left }, (_, index) => ({ id: `${method}${offset + index}` })),
    };
  };

async function readAll(sources: ModuleSource[], totals: Record<string, number>): Promise<string[]> {
  const pages: string[] = [];
  let position: ListPosition | undefined = LIST_START;
  while (position) {
    const page: ListPage = await loadListPage(sources, position, backEnd(totals));
    pages.push(page.items.map(({ id }) => id).join(' '));
    position = page.next;
  }
  return pages;
}

test.each<[string, ModuleSource[], Record<string, number>, string[]]>([
  ['a list goes on to its last item', [list('a')], { a: 5 }, ['a0 a1', 'a2 a3', 'a4']],
  ['a source gives no more than its configured size', [list('a', 3)], { a: 9 }, ['a0 a1', 'a2']],
  ['editorial items keep their places', [editorial('x'), list('a'), editorial('y')], { a: 1 }, ['x a0', 'y']],
  ['an empty or missing list is passed over', [list('none'), list('a'), list('b')], { a: 0, b: 1 }, ['b0']],
  ['a row can be empty', [list('a')], { a: 0 }, ['']],
])('%s', async (_fact, sources, totals, pages) => {
  expect(await readAll(sources, totals)).toEqual(pages);
});
