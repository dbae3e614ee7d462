import { useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { WebPageFacility } from './webPage';

// Never with the rights of our own origin: there lies the member's token.
const rights = 'allow-forms allow-popups allow-popups-to-escape-sandbox';

export const WebPage: WebPageFacility = ({ address, html, hasScripts = false, ref }) => {
  const [visit, setVisit] = useState(0);
  const [isLoading, setLoading] = useState(true);
  const pages = useRef(0);

  const reload = () => {
    pages.current = 0;
    setLoading(true);
    setVisit(visit + 1);
  };
  // The frame keeps its history to itself, so every way back leads to its first page.
  const goBack = () => pages.current > 1 && reload();
  useImperativeHandle(ref, () => ({ goBack, reload }));

  return (
    <View style={styles.page}>
      <iframe
        key={visit}
        title="Web page"
        src={address}
        srcDoc={html}
        sandbox={hasScripts ? `allow-scripts ${rights}` : rights}
        style={frame}
        onLoad={() => {
          pages.current += 1;
          setLoading(false);
        }}
      />
      {isLoading && <ActivityIndicator size="large" style={StyleSheet.absoluteFill} />}
    </View>
  );
};

/** Many sites forbid to be shown in a frame. */
export const canBeRefused = true;

const frame = { flex: 1, border: 0 };

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
