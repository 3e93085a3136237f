import type { TextRows } from './textRow';

export const ERROR_TEXTS: TextRows = {};
