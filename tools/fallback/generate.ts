/**
 * Writes the demo's two fallback configurations. A build for an operator uses the operator's own documents instead. The
 * same plan always gives the same files, so commit them together with the plan. Run with `npx tsx
 * tools/fallback/generate.ts`.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { checkTotals, type Totals } from './checkTotals';
import type { DocumentPlan } from './plan';
import { productionPlan } from './production';
import { stagingPlan } from './staging';
import { writeDocument } from './writeDocument';

function generate(name: string, plan: DocumentPlan, totals: Totals) {
  const document = writeDocument(plan);
  checkTotals(document, totals);
  const text = `${JSON.stringify(document)}\n`;
  writeFileSync(join(__dirname, '../../src/config/fallback', `${name}.generated.json`), text);
  console.log(`${name}: ${text.length} characters`);
}

generate('demo_config_prod', productionPlan, {
  pages: 164,
  modules: 744,
  references: 833,
  sharedModules: 77,
  pagesWithoutModules: 13,
  pageStyles: 22,
  pageConditions: 8,
  pagesWithCondition: 10,
  characters: 1_000_000,
});

generate('demo_config_stag', stagingPlan, {
  pages: 34,
  modules: 150,
  references: 186,
  sharedModules: 28,
  pagesWithoutModules: 9,
  pageStyles: 6,
  pageConditions: 4,
  pagesWithCondition: 5,
  characters: 100_000,
});
