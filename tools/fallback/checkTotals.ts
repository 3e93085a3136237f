import { strict as assert } from 'node:assert';
import type { writeDocument } from './writeDocument';

type WrittenDocument = ReturnType<typeof writeDocument>;

export interface Totals {
  pages: number;
  modules: number;
  references: number;
  sharedModules: number;
  pagesWithoutModules: number;
  pageStyles: number;
  pageConditions: number;
  pagesWithCondition: number;
  /** The minimum length of the document's text. */
  characters: number;
}

const present = <Value>(values: readonly (Value | undefined | '')[]) =>
  values.filter((value): value is Value => value !== undefined && value !== '');

const distinct = (values: readonly unknown[]) => new Set(values).size;

/** Checks the size of a document and all references in it, so that a change of the plan has no unintended effects. */
export function checkTotals(document: WrittenDocument, { characters, ...expected }: Totals) {
  const pages = Object.values(document.pages);
  const modules = Object.values(document.modules);
  const references = pages.flatMap((page) => page.modules ?? []);
  const timesNamed = new Map<string, number>();
  for (const id of present(references)) timesNamed.set(id, (timesNamed.get(id) ?? 0) + 1);
  const styles = present(pages.map((page) => page.pageStyle));
  const conditions = present(pages.map((page) => page.displayConditions));
  const text = JSON.stringify(document);

  assert.deepEqual(
    {
      pages: pages.length,
      modules: timesNamed.size,
      references: references.length,
      sharedModules: [...timesNamed.values()].filter((times) => times > 1).length,
      pagesWithoutModules: pages.filter((page) => !page.modules).length,
      pageStyles: distinct(styles),
      pageConditions: distinct(conditions),
      pagesWithCondition: conditions.length,
    },
    expected,
  );
  assert.equal(modules.length, timesNamed.size, 'every module stands on a page');
  for (const page of pages) {
    assert.equal(distinct(page.modules ?? []), page.modules?.length ?? 0, `${page.title} names a module twice`);
  }
  const items = modules.flatMap((module) => module.items ?? []);
  assert.equal(distinct(items), items.length, 'two rows have one name');
  const conditionsNamed = present([...conditions, ...modules.map((module) => module.displayConditions)]);
  const links: [kind: string, ids: readonly string[], records: object][] = [
    ['module', [...timesNamed.keys()], document.modules],
    ['item', items, document.items],
    ['page style', styles, document.pageStyles],
    ['display condition', conditionsNamed, document.displayConditions],
  ];
  for (const [kind, ids, records] of links) {
    for (const id of ids) assert(Object.hasOwn(records, id), `There is no ${kind} ${id}`);
  }
  assert(text.length > characters, `The document has only ${text.length} characters`);
}
