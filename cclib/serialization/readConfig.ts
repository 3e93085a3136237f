import { readJson } from 'cclib/json/readJson';
import { type Config, config } from './config';
import type { Strictness } from './recordDecoder';

/** Reads the text of a configuration document. Throws an error if the text can't be decoded. */
export function readConfig(text: string, strictness: Strictness): Config {
  return config(readJson(text), strictness) as Config;
}
