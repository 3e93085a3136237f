import type { DemoRequest } from '../http/types';
import type { Fault } from './types';

function coversPath(pattern: string, path: string): boolean {
  const pieces = pattern.split('*').map((piece) => piece.replace(/[.+?^${}()|[\]\\]/g, '\\$&'));
  return new RegExp(`^${pieces.join('.*')}$`).test(path);
}

/**
 * Returns the first fault that matches this request. If a fault only applies to a limited number of requests (`times`),
 * it is removed after the last of them.
 */
export function consumeFault({ operator, method, path }: Pick<DemoRequest, 'operator' | 'method' | 'path'>) {
  const fault = operator.faults.find(
    (entry: Fault) => (!entry.method || entry.method.toUpperCase() === method) && coversPath(entry.path, path),
  );
  if (fault?.times !== undefined) {
    fault.times -= 1;
    if (fault.times <= 0) operator.faults.splice(operator.faults.indexOf(fault), 1);
  }
  return fault;
}
