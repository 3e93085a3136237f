import type { ConfigDisplayCondition } from 'cclib/serialization/displayConditions';
import { type Component, parseComponents } from './components';
import type { DisplayContext } from './displayCondition';

/** Shows everything. A host that knows its user extends it and replaces `resolve`. */
export class DisplayConditionResolver {
  /** Asks `resolve` for one test after the other and stops at the first that fails. */
  isDisplayable(condition: ConfigDisplayCondition | null, context: DisplayContext): boolean {
    return parseComponents(condition).every((component) => this.resolve(component, context));
  }

  /** Hands the component the host's current value, as in `component.resolve(isGuest)`, and returns its answer. */
  resolve(_component: Component, _context: DisplayContext): boolean {
    return true;
  }
}
