import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { isRecord } from '../lib/records/isRecord';
import { useServerData } from '../lib/server/useServerData';
import { DidNotLoad } from '../ui/DidNotLoad';
import { Loader } from '../ui/Loader';
import { Page } from '../ui/Page';
import type { MessageRecord } from './MessageModel';

declare module '../lib/server/useServerData' {
  interface ServerData {
    message: MessageRecord;
  }
}

interface Props {
  /** The message to load if none is given. */
  id?: number | string;
  message?: MessageRecord;
}

/** Shows one message on a screen of its own. */
export function MessageScreen({ id, message: given }: Props) {
  // In a link, every parameter is a text.
  const [known] = useState(isRecord(given) ? given : undefined);
  // The message is loaded again each time it is opened, because it may have been completed since.
  const [openedAt] = useState(Date.now);
  const { data, hasFailed, refresh, isRefreshing } = useServerData(
    ['message', id, openedAt],
    () => Lib.Message.find(id),
    { enabled: Boolean(id && !known), refreshOnReturn: false },
  );
  const message = known ?? data;
  const isMissing = !known && (data ? !data.id : !id);
  const isFocused = useIsFocused();
  // Going back must not close another screen that opened above this one in the meantime.
  useEffect(() => {
    if (isMissing && isFocused) Lib.Router.back();
  }, [isMissing, isFocused]);

  if (hasFailed && !isRefreshing) {
    return (
      <Page solid>
        <DidNotLoad what="The message" onRetry={refresh} />
      </Page>
    );
  }
  if (!message || isMissing) return <Loader />;
  return (
    <Page style={styles.page} solid>
      <Lib.MessageDetail message={message} />
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0, paddingBottom: 0, backgroundColor: Colors.offWhite },
});
