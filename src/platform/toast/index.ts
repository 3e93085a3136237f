import { Alert } from 'react-native';
import type { ShowToast } from './types';

/** iOS has no toasts. So this shows an alert, which the user must close. */
export const showToast: ShowToast = (message) => Alert.alert(message);
