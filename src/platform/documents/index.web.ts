import type { Documents } from './types';

const storageKey = (name: string) => `documents/${name}`;

function readText(name: string): string {
  const text = localStorage.getItem(storageKey(name));
  if (text === null) throw new Error(`There is no file ${name}`);
  return text;
}

export const documents: Documents = {
  exists: async (name) => localStorage.getItem(storageKey(name)) !== null,
  readFile: async (name) => readText(name),
  writeFile: async (name, text) => localStorage.setItem(storageKey(name), text),
  writeSync: (name, text) => localStorage.setItem(storageKey(name), text),
  readSync: (name) => localStorage.getItem(storageKey(name)) ?? '',
  async deleteFile(name) {
    readText(name);
    localStorage.removeItem(storageKey(name));
  },
};
