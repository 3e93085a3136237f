import type { RouteTable } from 'src/environments/types';

/** The parts of the viewer's session that requests need. */
export interface BackEndSession {
  getRoutes(): RouteTable | undefined;
  /** Empty without a session. */
  getAccessToken(): string;
  /** Identifies the user, country and environment. The back end can respond differently to each combination. */
  getViewer(): string;
  /** Renews the token, or waits for a renewal that is already running. Also resolves if the renewal has failed. */
  renew(): Promise<unknown>;
  reportDeletedProfile(): void;
}

let boundSession: BackEndSession | undefined;

/** Sets the session once at start. Requests can't import the store themselves, because it is in a layer above them. */
export function bindSession(session: BackEndSession) {
  boundSession = session;
}

export function getSession(): BackEndSession {
  if (!boundSession) throw new Error('A request is sent before the client has started.');
  return boundSession;
}
