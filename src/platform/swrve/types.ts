export interface SwrveClient {
  identify(userId: string): Promise<void>;
  userUpdate(properties: object): void;
  event(name: string, payload: object): void;
}
