/**
 * Tokens spell out whom they stand for, so that a page stays signed in when the demo server is started again. They
 * guard nothing: whoever reaches this server may be any of its invented customers.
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
