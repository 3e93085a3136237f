/**
 * Measures how long it takes to read a configuration document, compared with `JSON.parse` of the same text. This ratio
 * makes runs on different machines comparable. Run with `npx tsx tools/bench/decode.ts`.
 */
import { CCLogger, LoggingLevel } from 'cclib/ccLogger';
import { DisplayConditionResolver } from 'cclib/filters/displayConditionResolver';
import { readJson } from 'cclib/json/readJson';
import { toCcConfig } from 'cclib/model/convert/toCcConfig';
import { readConfig } from 'cclib/serialization/readConfig';
import { aDocument } from 'cclib/testing/aDocument';
import { median } from './client';

const CHARACTERS = 1_000_000;
const ROUNDS = 40;

const id = (kind: string, number: number) => `${kind}0000-4c1d-4e6b-9a57-${String(number).padStart(12, '0')}`;

const numbered = (kind: string, count: number, entry: (number: number) => object) =>
  Object.fromEntries(Array.from({ length: count }, (_, number) => [id(kind, number), entry(number)]));

/**
 * Returns a document whose pages have ten rows with eight items each. As in a real document, most of the text is about
 * items.
 */
function documentOf(pages: number): string {
  const rows = pages * 10;
  const listOf = (kind: string, first: number, length: number) =>
    Array.from({ length }, (_, offset) => id(kind, first + offset));
  return JSON.stringify(
    aDocument({
      menus: {},
      pages: numbered('page', pages, (page) => ({
        title: `Page ${page}`,
        intent: page === 0 ? 'HOME' : 'BASIC',
        slug: `page-${page}`,
        modules: listOf('rows', page * 10, 10),
      })),
      modules: numbered('rows', rows, (row) => ({
        title: `Row "${row}" för alla`,
        template: '16x9_m',
        type: 'stripe',
        autoScroll: 5000,
        topTen: false,
        displayConditions: id('cond', row % 20),
        items: listOf('item', row * 8, 8),
      })),
      items: numbered('item', rows * 8, (item) => ({
        title: `Item ${item}`,
        subtitle: null,
        type: item % 4 === 0 ? 'dynamic' : 'editorial',
        maxNumberOfElements: 20,
        dynamicSource: item % 4 === 0 ? id('srce', item % 50) : null,
        backgroundImage: { mobile: `https://images.example/${item}/mobile.jpg`, tablet: null },
        action: { actionType: 'PAGELINK', pageId: id('page', item % pages) },
      })),
      dynamicSources: numbered('srce', 50, (source) => ({
        service: 'vod',
        method: `list${source}`,
        queryParameters: [{ key: 'genre', value: String(source) }],
      })),
      displayConditions: numbered('cond', 20, () => ({ countries: { is: true, value: ['SE', 'NO'] } })),
    }),
  );
}

function documentOfLength(characters: number): string {
  let pages = 1;
  while (documentOf(pages).length < characters) pages += 1;
  return documentOf(pages);
}

function timed(work: () => unknown): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

const text = documentOfLength(CHARACTERS);
const logger = new CCLogger(LoggingLevel.ERROR);
const resolver = new DisplayConditionResolver();

const steps: [name: string, aim: number, work: () => unknown][] = [
  ['reading JSON', 5, () => readJson(text)],
  ['text to public model', 12, () => toCcConfig(readConfig(text, 'lenient'), resolver, logger)],
];

console.log(`A document of ${text.length} characters`);
for (const [name, aim, work] of steps) {
  // The two measurements alternate, so that other programs on the machine slow down both in the same way.
  const rounds = Array.from({ length: ROUNDS }, () => ({ parse: timed(() => JSON.parse(text)), own: timed(work) }));
  const parse = median(rounds.map((round) => round.parse));
  const own = median(rounds.map((round) => round.own));
  console.log(
    `${name}: ${own.toFixed(1)} ms, JSON.parse ${parse.toFixed(1)} ms, ratio ${(own / parse).toFixed(1)} (aim: ${aim})`,
  );
}
