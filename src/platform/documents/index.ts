import { File, Paths } from 'expo-file-system';
import type { Documents } from './types';

const fileNamed = (name: string): File => new File(Paths.document, name);

export const documents: Documents = {
  exists: async (name) => fileNamed(name).exists,
  readFile: (name) => fileNamed(name).text(),
  async writeFile(name, text) {
    const draft = fileNamed(`${name}.new`);
    draft.write(text);
    await draft.move(fileNamed(name), { overwrite: true });
  },
  writeSync: (name, text) => fileNamed(name).write(text),
  readSync: (name) => (fileNamed(name).exists ? fileNamed(name).textSync() : ''),
  deleteFile: async (name) => fileNamed(name).delete(),
};
