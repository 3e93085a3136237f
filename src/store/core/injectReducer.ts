import type { StoreAction } from './types';

type ActionHandler<State> = (state: State, action: StoreAction) => State;
type HandlerTable<State> = Readonly<Record<string, ActionHandler<State>>>;

/** One slice's reducer: the handler listed under the action's type, or the state as it is. */
export function injectReducer<State>(initialState: State, handlers: HandlerTable<State>) {
  return (state: State | undefined = initialState, action: StoreAction): State =>
    Object.hasOwn(handlers, action.type) ? (handlers[action.type]?.(state, action) ?? state) : state;
}

/** A handler that names only the fields that change. */
export const change =
  <State>(changes: (payload: any, state: State) => Partial<NoInfer<State>>): ActionHandler<State> =>
  (state, { payload }) => ({ ...state, ...changes(payload, state) });
