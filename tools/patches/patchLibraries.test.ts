import { readFileSync } from 'node:fs';

interface Patch {
  file: string;
  otherwise: string;
  changes: { before: string; after: string }[];
}
const { PATCHES, applyPatch, pathOf } = require('./patchLibraries');

describe.each(PATCHES as Patch[])('the patch for $file', (patch) => {
  const installed: string = readFileSync(pathOf(patch), 'utf8');

  test('has the same result for a library that contains none, a part or all of it', () => {
    expect(applyPatch(patch, installed)).toBe(installed);
    const published = patch.changes.reduceRight((text, { before, after }) => {
      const withoutChange = text.replace(after, before);
      expect(withoutChange).not.toBe(text);
      expect(applyPatch(patch, withoutChange)).toBe(installed);
      return withoutChange;
    }, installed);
    expect(applyPatch(patch, published)).toBe(installed);
  });

  test('makes the install fail if the library has changed', () => {
    for (const { after } of patch.changes) {
      expect(() => applyPatch(patch, installed.replace(after, ''))).toThrow(patch.otherwise);
    }
  });
});
