import { type ConstantOf, enumeration } from './model/enumeration';

export const LoggingLevel = enumeration('quellar.LoggingLevel', ['ERROR', 'WARNING', 'DEBUG', 'ALL']);
export type LoggingLevel = ConstantOf<typeof LoggingLevel>;

export const CC_LIB_TAG = 'CCLib';

/** For code that has no logger of its own; `CCLogger` writes its errors here too. */
export const logErrorPlatform = (message: string, throwable: unknown = null): void =>
  console.error(CC_LIB_TAG, message, throwable);

/** Writes to the console what its level lets through. A host may hand the library a subclass. */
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
