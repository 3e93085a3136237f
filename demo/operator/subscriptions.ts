import { type Channel, channels, largestLineup } from '../catalogue/channels';
import type { DemoRequest } from '../http/types';
import type { Operator } from './operator';
import type { Account } from './types';

const LARGE = 'demo-large';
const EXTRA_CHANNELS = 4;

/** The entitlement tag stands for the customer's subscription. The client sends it with each request for content. */
export function entitlementTagOf({ country }: Account, { switches }: Operator): string {
  if (switches.withoutEntitlementTag) return '';
  return `${switches.largeSubscription ? LARGE : 'demo-full'}-${country}`;
}

/** The channels of the subscription that a request is for. */
export function lineupOf({ query, operator }: DemoRequest): Channel[] {
  if (operator.switches.manyChannels) return largestLineup;
  const isLarge = query.entitlementTag?.startsWith(LARGE);
  return isLarge ? largestLineup.slice(0, channels.length + EXTRA_CHANNELS) : channels;
}
