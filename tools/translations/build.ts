import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { assembleDictionary } from '../../src/translations/rows/assembleDictionary';
import { DICTIONARY_LANGUAGES } from '../../src/translations/rows/textRow';

/** Writes one file for each set and language, so that the client only loads the languages that it shows. */
for (const set of ['production', 'staging'] as const) {
  for (const language of DICTIONARY_LANGUAGES) {
    const file = join(__dirname, '../../src/translations/generated', `${set}.${language}.generated.json`);
    writeFileSync(file, `${JSON.stringify(assembleDictionary(set, language), null, 1)}\n`);
  }
}
