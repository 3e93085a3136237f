import type { TextRows } from './textRow';

export const SCREEN_TEXTS: TextRows = {};
