/** The keys of an environment. */
export interface SwrveProject {
  SWRVE_APP_ID: number;
  SWRVE_API_KEY: string;
}

export interface SwrveClient {
  /** Rejects when the service can't be told who the user is. */
  identify(userId: string): Promise<void>;
  userUpdate(properties: object): void;
  event(name: string, payload: object): void;
}

export interface Swrve extends SwrveClient {
  /** From here on, reports go to this project and are about nobody until `identify`. */
  start(project: SwrveProject): void;
}
