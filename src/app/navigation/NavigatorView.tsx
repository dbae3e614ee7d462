import { StyleSheet, View } from 'react-native';
import { CurrentView } from './CurrentView';

/** The main app: everything after the setup. */
export function NavigatorView() {
  return (
    <View style={styles.screen}>
      <CurrentView />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
