import { createEmitter } from 'src/platform/createEmitter';

/**
 * Tells the visible rows to look whether they are outdated: after the viewer has returned to the client, and every
 * quarter of an hour while it stays open (`useRefreshOnReturn`).
 */
export const refreshTimes = createEmitter<void>();
