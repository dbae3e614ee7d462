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

/** The rules for drawings in this edition. */
export const Rules = () => <LegalPage name="rules" />;

/** The privacy policy of this edition. */
export const Privacy = () => <LegalPage name="privacy" />;

function LegalPage({ name }: { name: 'rules' | 'privacy' }) {
  const loaded = useServerData(['legal page', name], () => load(name), { refreshOnReturn: false });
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
  // The response may be an error in JSON instead of a page.
  if (failed || !body?.includes('<')) return undefined;
  return head + Lib.Program.textReplace(body);
}

const head = `<meta name="viewport" content="width=device-width"><style>body { font: 1em/1.6 sans-serif; color: ${Colors.textBase} }</style>`;

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.offWhite } });
