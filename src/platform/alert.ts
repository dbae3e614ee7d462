import { Alert } from 'react-native';

export interface AlertButton {
  text: string;
  /** At most one: it closes the alert without a choice. */
  style?: 'cancel';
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
