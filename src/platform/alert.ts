import { Alert } from 'react-native';

export interface AlertButton {
  text: string;
  /** "cancel" closes the alert without a choice, and there is at most one. */
  style?: 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertContent {
  title: string;
  message?: string;
  /** A lone "OK" when there are none. */
  buttons?: AlertButton[];
}

/** Shows the system's dialog. Alerts wait for one another. */
export const showAlert = ({ title, message, buttons }: AlertContent) =>
  Alert.alert(title, message, buttons);
