import type { OsName } from './types';

/** The questions about the platform, over what the platform says it is. */
export function platformTests(actualName: OsName) {
  let override: OsName | undefined;
  const osName = (): OsName => override ?? actualName;
  return {
    osName,
    isIos: () => osName() === 'ios',
    isAndroid: () => osName() === 'android',
    /** For tests: answers `name` from now on, and the actual platform again after `undefined`. */
    overrideOs: (name: OsName | undefined): void => {
      override = name;
    },
  };
}
