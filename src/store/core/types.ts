/** Callbacks for the caller of a flow. A flow calls them only after its result or failure is in the store. */
export interface ActionMeta<Result = any> {
  onSuccess?: (result: Result) => void;
  onFailure?: (error: unknown) => void;
}

/** An action of the store. Its type is usually `slice::ACTION_NAME`. */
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
