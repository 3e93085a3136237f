import type { DemoRequest } from '../http/types';
import type { Fault } from './types';

function coversPath(pattern: string, path: string): boolean {
  const pieces = pattern.split('*').map((piece) => piece.replace(/[.+?^${}()|[\]\\]/g, '\\$&'));
  return new RegExp(`^${pieces.join('.*')}$`).test(path);
}

/** Returns the first requested fault that matches this request, and counts it if it has a limited number. */
export function takeFault({ operator, method, path }: Pick<DemoRequest, 'operator' | 'method' | 'path'>) {
  const fault = operator.faults.find(
    (entry: Fault) => (!entry.method || entry.method.toUpperCase() === method) && coversPath(entry.path, path),
  );
  if (fault?.times !== undefined) {
    fault.times -= 1;
    if (fault.times <= 0) operator.faults.splice(operator.faults.indexOf(fault), 1);
  }
  return fault;
}
