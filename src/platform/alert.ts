import { Alert } from 'react-native';

export interface AlertButton {
  text: string;
  /** "cancel" is for the button that closes the alert without a choice. There is at most one. */
  style?: 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertContent {
  title: string;
  message?: string;
  /** Defaults to a single "OK". */
  buttons?: AlertButton[];
}

/** Shows the system's dialog. Several alerts are shown one after the other. */
export const showAlert = ({ title, message, buttons }: AlertContent) =>
  Alert.alert(title, message, buttons);
