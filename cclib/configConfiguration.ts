import { type ConstantOf, enumeration } from './model/enumeration';

/** Which registered configuration is meant. MAIN and INITIAL each have a store; OFFLINE lives from its file alone. */
export const ConfigType = enumeration('quellar.ConfigType', ['INITIAL', 'MAIN', 'OFFLINE']);
export type ConfigType = ConstantOf<typeof ConfigType>;

/** REMOTE is an answer of the service, fresh or cached; PROVIDED is the fallback file built into the host. */
export const ConfigVariant = enumeration('quellar.ConfigVariant', ['REMOTE', 'PROVIDED']);
export type ConfigVariant = ConstantOf<typeof ConfigVariant>;

/** The digest that makes the last segment of the request's path. */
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

  /** The values of the parameters named "apiKey", which also feed the request's token and the passcode's key. */
  apiKeys(): string[] {
    return this.params.filter(isApiKey).map(({ value }) => value);
  }
}

export const isApiKey = ({ key }: ConfigParam): boolean => key === 'apiKey';

export class FallbackConfiguration {
  constructor(readonly fileLocation: string) {}
}

/** What a host registers for one type. */
export class ConfigConfiguration {
  constructor(
    readonly configType: ConfigType,
    readonly fallbackConfiguration: FallbackConfiguration | null = null,
    readonly remoteConfiguration: RemoteConfiguration | null = null,
  ) {}
}
