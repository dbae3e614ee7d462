import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../../lib/Lib';
import { retryFailed } from '../../../lib/server/useServerData';
import { DidNotLoad } from '../../../ui/DidNotLoad';

/** Renders the route of a step. Some routes render nothing after a failed request, so it offers a retry. */
export function StepTask({ route }: { route: string }) {
  const [isEmpty, setEmpty] = useState(false);
  return (
    <View style={styles.task} testID="Step Task">
      <View onLayout={({ nativeEvent }) => setEmpty(nativeEvent.layout.height < 5)}>
        {Lib.Router.renderStringRoute(route)}
      </View>
      {isEmpty && <DidNotLoad what="This step" onRetry={retryFailed} />}
    </View>
  );
}

const styles = StyleSheet.create({
  task: { paddingVertical: 15 },
});
