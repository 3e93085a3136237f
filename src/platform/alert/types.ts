export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

/** Shows the platform's own alert. Only its buttons close it. */
export type ShowAlert = (title: string, message: string, buttons: AlertButton[]) => void;
