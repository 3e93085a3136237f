import type { LanguageCode } from '../operator/types';

export type Texts = Record<LanguageCode, string>;

export const text = (en: string, no: string, sv: string, da: string, fi: string): Texts => ({ en, no, sv, da, fi });
