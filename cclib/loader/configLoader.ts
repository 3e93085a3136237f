import type { ConfigType } from 'cclib/configConfiguration';
import type { InternalLoadResult } from 'cclib/loadResult';

export interface ConfigLoader {
  /** For the log. A text of its own since minified builds rename classes. */
  readonly displayName: string;
  /** Turns every failure of its work into a result. */
  loadConfig(type: ConfigType): Promise<InternalLoadResult>;
}
