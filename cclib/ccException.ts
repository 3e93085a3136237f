/** What the library itself throws. A host never catches these: it gets them as the cause of a `FailureReason`. */
export class CcException extends Error {
  constructor(message: string, cause: unknown = null) {
    super(message, { cause });
  }
}

export class RemoteConfigException extends CcException {}

export class ConfigurationException extends CcException {}

export class FileNotFoundException extends CcException {}

export class FileAccessException extends CcException {}
