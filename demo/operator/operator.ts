import { createAccounts } from './accounts';
import type { Account, Fault, LoggedRequest, Switches } from './types';

/** All that the demo remembers between two requests. */
export interface Operator {
  now: () => number;
  accounts: Account[];
  /** Account id by sign-on code; a code works once. */
  signOnCodes: Map<string, string>;
  /** Access tokens issued before this moment count as expired. */
  expiredBeforeMs: number;
  switches: Switches;
  faults: Fault[];
  requests: LoggedRequest[];
  events: unknown[];
}

export const defaultSwitches: Switches = {
  configurationVersion: '1',
  minimumVersion: '1.0.0',
  forcedUpgrade: false,
  refuseRefresh: false,
  withoutSegments: false,
  withoutHomePage: false,
  manyChannels: false,
};

export const createOperator = (now: () => number): Operator => ({
  now,
  accounts: createAccounts(),
  signOnCodes: new Map(),
  expiredBeforeMs: 0,
  switches: { ...defaultSwitches },
  faults: [],
  requests: [],
  events: [],
});

export const resetOperator = (operator: Operator) => Object.assign(operator, createOperator(operator.now));
