/** Audience measurement. The client creates one instance per run, and gets its id through `onInstanceReady`. */
export interface AudienceMeasurement {
  /** Calls `listener` with the id of each new instance as soon as it is ready. Returns a function that unsubscribes. */
  onInstanceReady(listener: (instanceId: string) => void): () => void;
  createInstance(parameters: object): void;
  play(instanceId: string, channel: { channelName: string; mediaUrl?: string }): void;
  loadMetadata(instanceId: string, metadata: object): void;
  setPlayheadPosition(instanceId: string, positionSeconds: number): void;
  stop(instanceId: string): void;
  end(instanceId: string): void;
}
