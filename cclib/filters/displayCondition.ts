import { type ConstantOf, enumeration } from 'cclib/model/enumeration';
import { Component, componentTypes } from './components';

/** The kind of entry that a condition belongs to. */
const Context = enumeration('quellar.filters.DisplayCondition.Context', [
  'PAGE',
  'MENU',
  'MODULE',
  'ITEMS',
  'SETTINGS',
  'FEATURE_FLAGS',
]);
export type DisplayContext = ConstantOf<typeof Context>;

/**
 * Hosts use this to find out which test of a display condition they have to decide, for example with the expression
 * `component instanceof DisplayCondition.Component.GuestMode`.
 */
export const DisplayCondition = {
  Context,
  Component: Object.assign(Component, componentTypes),
};
