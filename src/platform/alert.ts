import { Alert } from 'react-native';

/** Tells something in a window of the system, over whatever page is shown. */
export function showAlert(title: string, message: string): void {
  Alert.alert(title, message);
}
