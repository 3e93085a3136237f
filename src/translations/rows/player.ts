import type { TextRows } from './textRow';

export const PLAYER_TEXTS: TextRows = {};
