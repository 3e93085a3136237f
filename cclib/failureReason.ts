/*
 * Models failures as objects that carry a kind, a message and, for some kinds, the value that was
 * thrown. Three factory functions build the plain subclasses; they differ in what the constructor
 * accepts and in whether the text form shows the thrown value. The finished classes are attached
 * to the base class, so callers both create and recognise reasons through one exported name.
 */
import { hashOf, textOf } from './model/valueRecord';

/**
 * Why a load, or one step of it, failed. Two reasons are equal only if they are the same object, except for
 * `RemoteBackendError`. `kind` is the name of the class. It is passed as a text, because minified builds rename
 * classes.
 */
abstract class Reason {
  constructor(
    readonly kind: string,
    readonly message: string,
    readonly throwable: unknown = null,
  ) {}

  abstract toString(): string;
}

/**
 * For reasons without a thrown value: `throwable` stays null and is left out of the text form. The
 * default message applies when the argument is omitted or undefined.
 */
const reasonWithMessage = (kind: string, defaultMessage: string) =>
  class extends Reason {
    constructor(message: string = defaultMessage) {
      super(kind, message);
    }

    toString(): string {
      return `${kind} (message='${this.message}')`;
    }
  };

const longText = ({ kind, message, throwable }: Reason): string =>
  `${kind} (message='${message}', throwable=${textOf(throwable)})`;

/**
 * A caller that has only a thrown value passes undefined first, as in `new
 * FailureReason.CacheConfigNotFound(undefined, error)`, and keeps the default message.
 */
const reasonWithThrowable = (kind: string, defaultMessage: string) =>
  class extends Reason {
    constructor(message: string = defaultMessage, throwable: unknown = null) {
      super(kind, message, throwable);
    }

    toString(): string {
      return longText(this);
    }
  };

/**
 * The message is computed from the thrown value once, in the constructor, so callers can't supply
 * their own.
 */
const reasonOfThrowable = (kind: string, messageFor: (throwable: unknown) => string) =>
  class extends Reason {
    constructor(throwable: unknown) {
      super(kind, messageFor(throwable), throwable);
    }

    toString(): string {
      return longText(this);
    }
  };

/**
 * Gives null for anything that isn't an `Error`, and undefined for an `Error` created without a
 * cause. `SerializationError` puts only this cause into its message; the error itself remains in
 * `throwable`.
 */
const causeOf = (throwable: unknown): unknown => (throwable instanceof Error ? throwable.cause : null);

/**
 * A null part is written as the word null: `(null, 'down')` gives "Backend error: code null,
 * message down".
 */
export const backendErrorMessage = (errorCode: string | null, errorMessage: string | null): string =>
  `Backend error: code ${errorCode}, message ${errorMessage}`;

class RemoteBackendError extends Reason {
  constructor(
    readonly errorCode: string | null,
    readonly errorMessage: string | null,
  ) {
    super('RemoteBackendError', backendErrorMessage(errorCode, errorMessage));
  }

  /**
   * `kind` and `message` need no comparison, because the first is constant and the second is
   * derived from the two fields compared here.
   */
  equals(other: unknown): boolean {
    return (
      other instanceof RemoteBackendError &&
      other.errorCode === this.errorCode &&
      other.errorMessage === this.errorMessage
    );
  }

  /**
   * Must cover the same fields as `equals`, otherwise equal reasons could get different hashes.
   */
  hashCode(): number {
    return hashOf([this.errorCode, this.errorMessage]);
  }

  copy(changes: { errorCode?: string | null; errorMessage?: string | null } = {}): RemoteBackendError {
    // The changes are spread last, so a key that is present wins even if its value is undefined,
    // which then becomes null. `copy({ errorCode: undefined })` therefore clears the code, while
    // `copy({})` keeps it.
    const { errorCode, errorMessage } = { errorCode: this.errorCode, errorMessage: this.errorMessage, ...changes };
    return new RemoteBackendError(errorCode ?? null, errorMessage ?? null);
  }

  /**
   * Prints the raw `errorMessage`, not the composed `message`, so the code doesn't appear twice.
   */
  toString(): string {
    return `${this.kind} (errorCode='${this.errorCode}', message='${this.errorMessage}')`;
  }
}

/**
 * Several reasons share this text, so only `kind` tells which check failed.
 */
const MISSING_CONTENT = 'Could not load remote configuration. Missing group identifier, group name, or pages';
const MISSING_FALLBACK = 'Fallback config could not be loaded, cache configuration is missing';

export type FailureReason = Reason;
/**
 * `Object.assign` changes `Reason` itself and returns it, so `instanceof FailureReason` holds for
 * instances of each class listed here.
 */
export const FailureReason = Object.assign(Reason, {
  InternetError: reasonWithThrowable('InternetError', 'Remote config could not be loaded'),
  ConfigurationNotFound: reasonWithMessage(
    'ConfigurationNotFound',
    'Configuration not found, do not forget to use CcLib.registerConfiguration with all types of configurations',
  ),
  SerializationError: reasonOfThrowable(
    'SerializationError',
    (throwable) => `Serialization error ${textOf(causeOf(throwable))}`,
  ),
  UnknownError: reasonOfThrowable('UnknownError', () => 'UnknownError error'),
  CacheLoadTokenMismatch: reasonWithMessage(
    'CacheLoadTokenMismatch',
    'Cached config had a different token than the current configuration',
  ),
  CacheConfigNotFound: reasonWithThrowable('CacheConfigNotFound', 'Local config was not found'),
  RemoteConfigNotModified: reasonWithMessage(
    'RemoteConfigNotModified',
    'Cached config is already up to date (ETag not modified)',
  ),
  RemoteBackendError,
  RemoteInvalidConfig: reasonWithMessage('RemoteInvalidConfig', MISSING_CONTENT),
  FallbackConfigNotFound: reasonWithThrowable('FallbackConfigNotFound', MISSING_FALLBACK),
  FallbackFileNotFoundFailed: reasonWithThrowable('FallbackFileNotFoundFailed', MISSING_FALLBACK),
  FallbackSerialisationFailed: reasonWithThrowable('FallbackSerialisationFailed', MISSING_FALLBACK),
  InvalidConfigEmptyPages: reasonWithMessage('InvalidConfigEmptyPages', MISSING_CONTENT),
  InvalidConfigEmptyMenu: reasonWithMessage('InvalidConfigEmptyMenu', MISSING_CONTENT),
  InvalidConfigMainMenuMissing: reasonWithMessage('InvalidConfigMainMenuMissing', MISSING_CONTENT),
  InvalidConfigMainPageMissing: reasonWithMessage('InvalidConfigMainPageMissing', MISSING_CONTENT),
  InvalidConfigEmptyModules: reasonWithMessage('InvalidConfigEmptyModules', MISSING_CONTENT),
});
