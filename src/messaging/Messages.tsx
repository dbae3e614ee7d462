import { StyleSheet, View } from 'react-native';
import { Lib } from '../lib/Lib';
import { useViewed } from '../lib/useViewed';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { Empty } from '../ui/Empty';
import { Page } from '../ui/Page';
import { RoomHeader } from '../ui/RoomHeader';
import { Skeleton } from '../ui/Skeleton';
import { MessageRow } from './MessageRow';
import { useInbox } from './useInbox';

/** "My Messages": the newest of them, and the way to choose which kinds come. */
export function Messages({ source = '' }: { source?: string }) {
  const { data: messages, hasFailed, refresh, isRefreshing } = useInbox();
  useViewed('messages_viewed', { source });

  return (
    <Page onRefresh={refresh} isRefreshing={isRefreshing}>
      <RoomHeader title="YOUR MESSAGES" />
      <View style={styles.list}>
        {messages?.map((message) => (
          <MessageRow key={message.id} message={message} />
        ))}
        {!messages && !hasFailed && (
          <Skeleton style={styles.skeleton}>
            <View style={styles.bar} />
            <View style={styles.bar} />
            <View style={styles.bar} />
          </Skeleton>
        )}
      </View>
      {messages?.length === 0 && <Empty icon="pika|mail" message="No Messages Yet." />}
      {hasFailed && (
        <Empty
          icon="pika|mail"
          message="We couldn't load your messages. Pull the page down to try again."
        />
      )}
      <AwesomeButton
        text="Message Settings"
        onPress={() => Lib.Modals.component(<Lib.MessagesSettings />)}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  list: { width: Dimensions.SCREEN_WIDTH - 30, gap: 10, marginVertical: 15 },
  skeleton: { opacity: 0.25 },
  bar: { height: 70, marginBottom: 10, borderRadius: 10 },
});
