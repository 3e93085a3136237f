import { bodyRecord } from '../http/checks';
import { HttpError } from '../http/HttpError';
import { noContent, ok } from '../http/responses';
import type { DemoRequest, Route } from '../http/types';
import { defaultSwitches, resetOperator } from '../operator/operator';
import type { Fault } from '../operator/types';
import { removeProfile } from './profiles';
import { receiveLogs } from './reports';

function addFault(request: DemoRequest) {
  const { path, method, status, times, delayMs, drop, body } = bodyRecord(request);
  const isBetween = (value: unknown, low: number, high: number) =>
    value === undefined || (Number.isInteger(value) && Number(value) >= low && Number(value) <= high);
  const counts = isBetween(times, 1, 1e6) && isBetween(delayMs, 0, 600_000) && isBetween(status, 200, 599);
  if (typeof path !== 'string' || !counts || (method !== undefined && typeof method !== 'string')) {
    throw new HttpError(400, 'A fault is {path, method?, status?, body?, delayMs?, times?, drop?}');
  }
  request.operator.faults.push({ path, method, status, times, delayMs, drop, body } as Fault);
  return noContent;
}

function setSwitches(request: DemoRequest) {
  const { switches } = request.operator;
  const wanted = bodyRecord(request);
  for (const [name, value] of Object.entries(wanted)) {
    if (!Object.hasOwn(defaultSwitches, name) || typeof value !== typeof switches[name as keyof typeof switches]) {
      throw new HttpError(400, `There is no switch "${name}", or its value cannot be ${JSON.stringify(value)}`);
    }
  }
  return ok(Object.assign(switches, wanted));
}

/** Deletes the active profile of every account, as if another device had done it. */
function deleteActiveProfiles({ operator }: DemoRequest) {
  for (const account of operator.accounts) {
    const active = account.profiles.find(({ id }) => id === account.activeProfileId);
    if (active) removeProfile(account, active);
  }
  return noContent;
}

function expireTokens({ operator }: DemoRequest) {
  operator.expiredBeforeMs = operator.now() + 1;
  return noContent;
}

const empty = (name: 'requests' | 'events' | 'faults') => (request: DemoRequest) => {
  request.operator[name] = [];
  return noContent;
};

export const controlRoutes: Route[] = [
  // The client's About page shows the user's public IP address. The demo returns an address that is reserved for
  // documentation and belongs to nobody.
  { method: 'GET', pattern: '/demo/ip', handler: () => ok({ ip: '203.0.113.7' }) },
  { method: 'GET', pattern: '/demo/requests', handler: ({ operator }) => ok(operator.requests) },
  { method: 'DELETE', pattern: '/demo/requests', handler: empty('requests') },
  { method: 'GET', pattern: '/demo/events', handler: ({ operator }) => ok(operator.events) },
  { method: 'DELETE', pattern: '/demo/events', handler: empty('events') },
  { method: 'POST', pattern: '/demo/v1/logs', handler: receiveLogs },
  { method: 'GET', pattern: '/demo/faults', handler: ({ operator }) => ok(operator.faults) },
  { method: 'POST', pattern: '/demo/faults', handler: addFault },
  { method: 'DELETE', pattern: '/demo/faults', handler: empty('faults') },
  { method: 'GET', pattern: '/demo/switches', handler: ({ operator }) => ok(operator.switches) },
  { method: 'POST', pattern: '/demo/switches', handler: setSwitches },
  { method: 'POST', pattern: '/demo/expire-tokens', handler: expireTokens },
  { method: 'POST', pattern: '/demo/delete-active-profile', handler: deleteActiveProfiles },
  {
    method: 'POST',
    pattern: '/demo/reset',
    handler: ({ operator }) => {
      resetOperator(operator);
      return noContent;
    },
  },
];

/**
 * Faults never affect requests to these paths, because a fault could block the request that removes it. The requests
 * are also not logged, because reading the log would add entries to it.
 */
export const controlPaths = new Set(controlRoutes.map(({ pattern }) => pattern));
