/** What the library itself throws. None of these reaches the host but inside a failure's reason. */
export class CcException extends Error {
  constructor(message: string, cause: unknown = null) {
    super(message, { cause });
  }
}

export class RemoteConfigException extends CcException {}

export class ConfigurationException extends CcException {}

export class FileNotFoundException extends CcException {}

export class FileAccessException extends CcException {}
