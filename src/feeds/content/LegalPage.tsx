import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { pathSegment } from '../../lib/server/pathSegment';
import { useServerData } from '../../lib/server/useServerData';
import { WebPage } from '../../platform/webPage';
import { LoadingPage } from './LoadingPage';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'legal page': string;
  }
}

/** The rules of the drawings in this edition. */
export const Rules = () => <LegalPage name="rules" />;

/** What this edition does with the member's data. */
export const Privacy = () => <LegalPage name="privacy" />;

function LegalPage({ name }: { name: 'rules' | 'privacy' }) {
  const loaded = useServerData(['legal page', name], () => load(name));
  if (!loaded.data) return <LoadingPage page={loaded} what="This page" />;
  return (
    <View style={styles.page}>
      <WebPage html={loaded.data} onOtherLink={Lib.LinkingHelper.open} />
    </View>
  );
}

async function load(name: string) {
  const path = `/${pathSegment(Lib.Program.current.slug)}/${name}`;
  const { body, failed } = await Lib.Remote.getHtml(path, { layout: 'content_only' });
  // An error may come as a record, and says nothing about rules.
  if (failed || !body?.includes('<')) return undefined;
  return head + Lib.Program.textReplace(body);
}

const head = `<meta name="viewport" content="width=device-width"><style>body { font: 1em/1.6 sans-serif; color: ${Colors.textBase} }</style>`;

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.offWhite } });
