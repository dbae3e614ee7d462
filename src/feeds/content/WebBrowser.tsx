import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { canBeRefused, WebPage, type WebPageHandle } from '../../platform/webPage';
import { Empty } from '../../ui/Empty';
import { Ion, type IonName } from '../../ui/icons/Ion';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';

interface Props {
  url?: string;
  title?: string | null;
  /** The points for closing the page. */
  points?: number | string;
  noReward?: boolean;
}

/** Shows web pages within the app. */
export function WebBrowser({ url = '', title, points, noReward }: Props) {
  const page = useRef<WebPageHandle>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, with the props that it was opened with
  useEffect(
    () => () => {
      const notes = `Read More: ${title || url}`;
      if (!noReward && toPoints(points) > 0) {
        Lib.Reward.grant(toPoints(points), { notes, point_type: 'read_more', graceful: true });
      }
      Lib.RandomReward.set('webview', 0);
    },
    [],
  );

  // The address may come from a link or a server, and could be a script.
  if (!/^https?:\/\//i.test(url)) {
    return (
      <Page>
        <Empty icon="fontawesome|newspaper-o" message="This page is not available right now." />
      </Page>
    );
  }
  return (
    <View style={styles.screen}>
      <View style={styles.bar}>
        <BarButton name="Back" icon="md-arrow-back" onPress={() => page.current?.goBack()} />
        {canBeRefused && (
          <Text role="link" style={styles.link} onPress={() => Lib.LinkingHelper.open(url)}>
            Open in a new tab
          </Text>
        )}
        <BarButton name="Reload" icon="md-refresh" onPress={() => page.current?.reload()} />
      </View>
      <WebPage ref={page} address={url} hasScripts onOtherLink={Lib.LinkingHelper.open} />
    </View>
  );
}

interface BarButtonProps {
  name: string;
  icon: IonName;
  onPress: () => void;
}

const BarButton = ({ name, icon, onPress }: BarButtonProps) => (
  <Pressable role="button" aria-label={name} style={styles.button} onPress={onPress}>
    <Ion name={icon} size={25} color={Colors.gray6} />
  </Pressable>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.offWhite },
  bar: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 10,
    backgroundColor: Colors.lightGray4,
  },
  button: {
    width: 44,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: Colors.offWhite,
  },
  link: { padding: 10, color: Colors.gray6, fontSize: 13, textDecorationLine: 'underline' },
});
