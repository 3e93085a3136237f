/** The app id and the API key of an environment. */
export interface SwrveProject {
  SWRVE_APP_ID: number;
  SWRVE_API_KEY: string;
}

export interface SwrveClient {
  /** Rejects if the service can't be reached, or refuses the user. */
  identify(userId: string): Promise<void>;
  userUpdate(properties: object): void;
  event(name: string, payload: object): void;
}

export interface Swrve extends SwrveClient {
  /** Sends all events after this call to the given project. They belong to no known user until `identify` is called. */
  start(project: SwrveProject): void;
  /** Sends what an earlier user or run has left behind, without the usual delay. */
  sendWaiting(project: SwrveProject): void;
}
