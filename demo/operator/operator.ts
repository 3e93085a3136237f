import { createAccounts } from './accounts';
import type { Account, Fault, LoggedRequest, Switches } from './types';

/** Everything that the demo remembers between requests. */
export interface Operator {
  now: () => number;
  accounts: Account[];
  /** Account ids by sign-on code. Each code works only once. */
  signOnCodes: Map<string, string>;
  /** Access tokens that were issued before this time have expired. */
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
  largeSubscription: false,
  withoutEntitlementTag: false,
  partnersActivated: false,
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
