import { Alert } from 'react-native';
import type { ShowToast } from './types';

/** iOS has no toast of its own; its alert says the same and waits to be closed. */
export const showToast: ShowToast = (message) => Alert.alert(message);
