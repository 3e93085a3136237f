import { NativeModules } from 'react-native';

/** A module of the app's own native code; null in a build without it. */
export const nativeModule = <Module>(name: string): Module | null => NativeModules[name] ?? null;
