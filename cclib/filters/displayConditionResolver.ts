import type { ConfigDisplayCondition } from 'cclib/serialization/displayConditions';
import { type Component, parseComponents } from './components';
import type { DisplayContext } from './displayCondition';

/** Shows everything. A host that knows its user extends it and replaces `resolve`. */
export class DisplayConditionResolver {
  /** Calls `resolve` for one test after the other, and stops at the first that fails. */
  isDisplayable(condition: ConfigDisplayCondition | null, context: DisplayContext): boolean {
    return parseComponents(condition).every((component) => this.resolve(component, context));
  }

  /**
   * Override this: pass the host's current value to the component, as in `component.resolve(isGuest)`, and return the
   * answer.
   */
  resolve(_component: Component, _context: DisplayContext): boolean {
    return true;
  }
}
