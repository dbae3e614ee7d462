import { useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { WebPageFacility } from './webPage';

// `allow-same-origin` must never be added, as the page could then read the member's token.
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
  // The frame's history isn't accessible, so going back always leads to its first page.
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

/** Many sites forbid being shown in a frame. */
export const canBeRefused = true;

const frame = { flex: 1, border: 0 };

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
