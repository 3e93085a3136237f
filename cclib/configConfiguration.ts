import { type ConstantOf, enumeration } from './model/enumeration';

/**
 * The kinds of configuration that a host can register. MAIN and INITIAL are stored on the device; OFFLINE only has its
 * fallback file.
 */
export const ConfigType = enumeration('quellar.ConfigType', ['INITIAL', 'MAIN', 'OFFLINE']);
export type ConfigType = ConstantOf<typeof ConfigType>;

/** REMOTE is a response of the service, fresh or cached. PROVIDED is the fallback file that is built into the host. */
export const ConfigVariant = enumeration('quellar.ConfigVariant', ['REMOTE', 'PROVIDED']);
export type ConfigVariant = ConstantOf<typeof ConfigVariant>;

/** The algorithm for the hash that is the last segment of the request's path. */
export const TokenHashStrategy = enumeration('quellar.TokenHashStrategy', ['MD5', 'SHA256']);
export type TokenHashStrategy = ConstantOf<typeof TokenHashStrategy>;

export class ConfigHeader {
  constructor(
    readonly key: string,
    readonly value: string,
  ) {}

  toString(): string {
    return `ConfigHeader{key: ${this.key}, value: ${this.value}}`;
  }
}

export class ConfigParam {
  constructor(
    readonly key: string,
    readonly value: string,
  ) {}

  toString(): string {
    return `ConfigParam{key: ${this.key}, value: ${this.value}}`;
  }
}

export class RemoteConfiguration {
  readonly headers: readonly ConfigHeader[];
  readonly params: readonly ConfigParam[];

  constructor(headers: Iterable<ConfigHeader>, params: Iterable<ConfigParam>) {
    this.headers = [...headers];
    this.params = [...params];
  }

  /**
   * Returns the values of the parameters named "apiKey". They are sent with the request, and are also used to create
   * its token and to decrypt the developer passcode.
   */
  apiKeys(): string[] {
    return this.params.filter(isApiKey).map(({ value }) => value);
  }
}

export const isApiKey = ({ key }: ConfigParam): boolean => key === 'apiKey';

export class FallbackConfiguration {
  constructor(readonly fileLocation: string) {}
}

/** What a host registers for one `ConfigType`: where the configuration comes from. */
export class ConfigConfiguration {
  constructor(
    readonly configType: ConfigType,
    readonly fallbackConfiguration: FallbackConfiguration | null = null,
    readonly remoteConfiguration: RemoteConfiguration | null = null,
  ) {}
}
