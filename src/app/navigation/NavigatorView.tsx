import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { CurrentView } from './CurrentView';

/** The main app: everything after the setup. */
export function NavigatorView() {
  useEffect(() => {
    const prize = Lib.Prize?.chosen();
    if (prize) Lib.Redemption?.start(prize);
  }, []);

  return (
    <View style={styles.screen}>
      <CurrentView />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
