import type { TextRows } from './textRow';

export const PROFILE_TEXTS: TextRows = {};
