import type { ClientAction, PayloadOf } from '../clientAction';
import type { StoreAction } from './types';

type ActionHandler<State, Payload> = (state: State, action: { payload: Payload }) => State;
type HandlerTable<State> = { readonly [Type in ClientAction['type']]?: ActionHandler<State, PayloadOf<Type>> };

/**
 * Creates a slice's reducer. It calls the handler for the action's type, or returns the state unchanged if there is
 * none.
 */
export function injectReducer<State>(initialState: State, handlers: HandlerTable<State>) {
  const handlerOf = new Map<string, ActionHandler<State, any>>(Object.entries(handlers));
  return (state: State | undefined = initialState, { type, payload }: StoreAction): State =>
    handlerOf.get(type)?.(state, { payload }) ?? state;
}

/** Creates a handler from a function that returns only the changed fields. */
export const change =
  <State, Payload>(
    changes: (payload: Payload, state: State) => Partial<NoInfer<State>>,
  ): ActionHandler<State, Payload> =>
  (state, { payload }) => ({ ...state, ...changes(payload, state) });
