import { NativeModules } from 'react-native';

/** Returns a native module by its name, or null if the build doesn't contain it. */
export const nativeModule = <Module>(name: string): Module | null => NativeModules[name] ?? null;
