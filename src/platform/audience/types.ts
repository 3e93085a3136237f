/** Audience measurement: one instance a run of the app, whose id arrives with the listener's call. */
export interface AudienceMeasurement {
  /** Calls `listener` with the id of each instance that has become ready; the result ends that. */
  onInstanceReady(listener: (instanceId: string) => void): () => void;
  createInstance(parameters: object): void;
  play(instanceId: string, channel: { channelName: string; mediaUrl?: string }): void;
  loadMetadata(instanceId: string, metadata: object): void;
  setPlayheadPosition(instanceId: string, positionSeconds: number): void;
  stop(instanceId: string): void;
  end(instanceId: string): void;
}
