/**
 * Tokens contain their account's id in plain text, so that a page stays signed in after a restart of the demo server.
 * They protect nothing: everybody who can reach this server may use all of its invented accounts.
 */
type Ticket = { kind: 'access' | 'refresh'; accountId: string; issuedMs: number };

export const ACCESS_TOKEN_LIFE_MS = 60 * 60 * 1000;

let issued = 0;

export function writeToken(ticket: Ticket): string {
  issued += 1;
  return Buffer.from(JSON.stringify({ ...ticket, serial: issued })).toString('base64url');
}

export function readToken(token: string, kind: Ticket['kind']): Ticket | undefined {
  try {
    const ticket: Ticket = JSON.parse(Buffer.from(token, 'base64url').toString('utf8'));
    return ticket.kind === kind && Number.isFinite(ticket.issuedMs) ? ticket : undefined;
  } catch {
    return undefined;
  }
}
