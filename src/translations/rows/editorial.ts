import type { TextRows } from './textRow';

export const EDITORIAL_TEXTS: TextRows = {};
