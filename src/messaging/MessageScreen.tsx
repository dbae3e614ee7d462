import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../account/Colors';
import { isRecord } from '../lib/isRecord';
import { Lib } from '../lib/Lib';
import { useIsShown } from '../lib/useIsShown';
import { Loader } from '../ui/Loader';
import { Page } from '../ui/Page';
import type { MessageRecord } from './MessageModel';

interface Props {
  /** Of the message, which is loaded then. */
  id?: number | string;
  message?: MessageRecord;
}

/** One message on a screen of its own. */
export function MessageScreen({ id, message: given }: Props) {
  // A link brings texts only.
  const [message, setMessage] = useState(isRecord(given) ? given : undefined);
  const [isMissing, setMissing] = useState(!message && !id);
  const isShown = useIsShown();
  const isFocused = useIsFocused();

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, it stays as it was opened
  useEffect(() => {
    if (message || !id) return;
    Lib.Message.find(id).then((found) => {
      if (!isShown.current) return;
      setMessage(found);
      setMissing(!found);
    });
  }, []);
  // What has opened above it meanwhile stays.
  useEffect(() => {
    if (isMissing && isFocused) Lib.Router.back();
  }, [isMissing, isFocused]);

  if (!message) return <Loader />;
  return (
    <Page style={styles.page} solid>
      <Lib.MessageDetail message={message} />
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0, paddingBottom: 0, backgroundColor: Colors.offWhite },
});
