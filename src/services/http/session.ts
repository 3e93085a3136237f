import type { RouteTable } from 'src/environments/types';

/** What calls need to know of the viewer's session, and can ask of it. */
export interface BackEndSession {
  getRoutes(): RouteTable | undefined;
  /** Empty without a session. */
  getAccessToken(): string;
  /** Tells viewers apart whom the back end answers differently: another user, country or environment. */
  getViewer(): string;
  /** Settles when the session has a new token or the attempt has failed. A renewal that is already running is joined. */
  renew(): Promise<unknown>;
  reportDeletedProfile(): void;
}

let boundSession: BackEndSession | undefined;

/** The store stands above the requests: it hands this over once at start. */
export function bindSession(session: BackEndSession) {
  boundSession = session;
}

export function theSession(): BackEndSession {
  if (!boundSession) throw new Error('The back end is asked before the client has started.');
  return boundSession;
}
