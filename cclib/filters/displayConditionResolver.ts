import type { ConfigDisplayCondition } from 'cclib/serialization/displayConditions';
import { type Component, parseComponents } from './components';
import type { DisplayContext } from './displayCondition';

/** Decides which entries are shown. This class shows all of them. Hosts extend it and override `resolve`. */
export class DisplayConditionResolver {
  /** Calls `resolve` for one test after the other, and stops at the first that fails. */
  isDisplayable(condition: ConfigDisplayCondition | null, context: DisplayContext): boolean {
    return parseComponents(condition).every((component) => this.resolve(component, context));
  }

  /**
   * Returns whether one part of a display condition holds. Hosts override this: `component.resolve(isGuest)`, for
   * example, compares the part with the host's current value.
   */
  resolve(_component: Component, _context: DisplayContext): boolean {
    return true;
  }
}
