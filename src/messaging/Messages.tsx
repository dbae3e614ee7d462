import { StyleSheet, View } from 'react-native';
import { Lib } from '../lib/Lib';
import { useViewed } from '../lib/tracking/useViewed';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Empty } from '../ui/Empty';
import { List } from '../ui/List';
import { RoomHeader } from '../ui/RoomHeader';
import { Skeleton } from '../ui/Skeleton';
import { MessageRow } from './MessageRow';
import { useInbox } from './useInbox';

/** The inbox: the newest messages, and the way to the message settings. */
export function Messages({ source = '' }: { source?: string }) {
  useViewed('messages_viewed', { source });
  return (
    <List
      list={useInbox()}
      header={<RoomHeader title="YOUR MESSAGES" />}
      renderRow={(message) => <MessageRow message={message} />}
      skeleton={
        <Skeleton>
          <View style={styles.bar} />
          <View style={styles.bar} />
          <View style={styles.bar} />
        </Skeleton>
      }
      empty={<Empty icon="pika|mail" message="No Messages Yet." />}
      footer={
        <AwesomeButton
          text="Message Settings"
          onPress={() => Lib.Modals.component(<Lib.MessagesSettings />)}
        />
      }
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { gap: 10 },
  bar: { height: 70, marginBottom: 10, borderRadius: 10 },
});
