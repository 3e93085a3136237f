/*
 * Lets the splitting of long texts work on AsyncStorage's batch calls.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { splitLongTexts } from './splitLongTexts';

export type { KeyValueStorage } from './types';

export const keyValueStorage = splitLongTexts({
  // `multiGet` returns pairs, but the splitting expects bare values.
  getMany: async (keys) => (await AsyncStorage.multiGet(keys)).map(([, value]) => value),
  setMany: (entries) => AsyncStorage.multiSet(entries),
  removeMany: (keys) => AsyncStorage.multiRemove(keys),
});
