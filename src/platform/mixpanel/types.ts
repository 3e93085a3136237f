export type MixpanelProperties = Record<string, unknown>;

export interface MixpanelPeople {
  set(properties: MixpanelProperties): void;
  /** Keeps a value that the profile already has. */
  setOnce(properties: MixpanelProperties): void;
}
