/** What the caller of a flow wants to hear. A flow calls a callback only after its result or failure is stored. */
export interface ActionMeta<Result = any> {
  onSuccess?: (result: Result) => void;
  onFailure?: (error: unknown) => void;
}

/** The record every change travels in; `type` is, as a rule, `slice::ACTION_NAME`. */
export interface StoreAction<Payload = any, Meta = any> {
  type: string;
  payload?: Payload;
  meta?: Meta;
}

export enum RequestStatus {
  IDLE = 'IDLE',
  PENDING = 'PENDING',
  SUCCESS = 'SUCCESS',
  FAILURE = 'FAILURE',
}

/** The progress of one remote request, as its slice keeps it. */
export interface RequestState {
  status: RequestStatus;
  error: unknown;
}
