/**
 * An error that the library itself throws. Hosts don't need to catch it: a load returns it as the `throwable` of a
 * `FailureReason`.
 */
export class CcException extends Error {
  constructor(message: string, cause: unknown = null) {
    super(message, { cause });
  }
}

export class RemoteConfigException extends CcException {}

export class ConfigurationException extends CcException {}

export class FileNotFoundException extends CcException {}

export class FileAccessException extends CcException {}
