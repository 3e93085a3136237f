import type { OsName } from './types';

/** Returns the functions that tell which platform the client runs on. */
export function createPlatformChecks(actualName: OsName) {
  let override: OsName | undefined;
  const osName = (): OsName => override ?? actualName;
  return {
    osName,
    isIos: () => osName() === 'ios',
    isAndroid: () => osName() === 'android',
    /**
     * For tests: from now on, the client acts as if it ran on `name`. Pass undefined to return to the actual platform.
     */
    overrideOs: (name: OsName | undefined): void => {
      override = name;
    },
  };
}
