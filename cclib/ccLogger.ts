import { type ConstantOf, enumeration } from './model/enumeration';

export const LoggingLevel = enumeration('quellar.LoggingLevel', ['ERROR', 'WARNING', 'DEBUG', 'ALL']);
export type LoggingLevel = ConstantOf<typeof LoggingLevel>;

export const CC_LIB_TAG = 'CCLib';

/** Writes errors to the console. `CCLogger` uses it, and so does code that has no logger. */
export const logErrorPlatform = (message: string, throwable: unknown = null): void =>
  console.error(CC_LIB_TAG, message, throwable);

/** Writes messages to the console, depending on the logging level. A host may pass a subclass of its own. */
export class CCLogger {
  constructor(public loggingLevel: LoggingLevel) {}

  logError(message: string, throwable: unknown = null): void {
    logErrorPlatform(message, throwable);
  }

  logWarning(message: string): void {
    if (this.writes(LoggingLevel.WARNING)) console.warn(CC_LIB_TAG, message);
  }

  logDebug(message: string): void {
    if (this.writes(LoggingLevel.DEBUG)) console.log(CC_LIB_TAG, message);
  }

  logMessage(message: string): void {
    if (this.writes(LoggingLevel.ALL)) console.log(CC_LIB_TAG, message);
  }

  private writes(level: LoggingLevel): boolean {
    return this.loggingLevel.ordinal >= level.ordinal;
  }
}
