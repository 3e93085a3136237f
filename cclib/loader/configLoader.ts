import type { ConfigType } from 'cclib/configConfiguration';
import type { InternalLoadResult } from 'cclib/loadResult';

export interface ConfigLoader {
  /** The name for the log. It is a text because minified builds rename classes. */
  readonly displayName: string;
  /** Never rejects: every failure is returned as a result. */
  loadConfig(type: ConfigType): Promise<InternalLoadResult>;
}
