import { useIsFetching } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { isRecord } from '../lib/records/isRecord';
import { listIn } from '../lib/server/response';
import { serverData, useServerData } from '../lib/server/useServerData';
import { TimeHelper } from '../lib/time/TimeHelper';
import { Loader } from '../ui/Loader';
import { Text } from '../ui/Text';
import type { MessageRecord } from './MessageModel';

declare module '../lib/server/useServerData' {
  interface ServerData {
    'message flow': MessageRecord[];
  }
}

interface FlowConfig {
  message_template_id?: number | string;
  title?: string;
  description?: string;
}

interface Props {
  /** What a content list tells of the flow. */
  content?: { config?: FlowConfig | null };
  message_template_id?: number | string;
}

/** A series of messages: shows the one that came last, and the next as soon as it comes. */
export function MessageFlowView({ content, message_template_id }: Props) {
  // A link brings texts only.
  const config = isRecord(content) ? content.config : null;
  const template = config ? config.message_template_id : message_template_id;
  const key = ['message flow', template] as const;
  const { data: messages } = useServerData(key, () => load(template), {
    refreshOn: ['Message.onPushReceived', 'App.resume'],
  });
  const isUpdating = useIsFetching({ queryKey: key }, serverData) > 0;
  const current = messages?.at(-1);

  if (!messages) return <View />;
  return (
    <ScrollView style={styles.page}>
      <View style={styles.heading}>
        {isUpdating && <Text style={styles.updating}>updating...</Text>}
        {config?.title && <Text style={styles.title}>{config.title}</Text>}
        {config?.description && <Text style={styles.description}>{config.description}</Text>}
      </View>
      {current ? <Lib.MessageDetail key={current.id} message={current} /> : <Loader />}
    </ScrollView>
  );
}

/** The messages of a flow that the member has got so far, the latest last. */
async function load(message_template_id?: number | string) {
  const response = await Lib.Message.remote.get<{ flow_messages?: MessageRecord[] }>(
    '/messages/flow.json',
    // Between us and the server somebody may keep answers; the name is the server's.
    { message_template_id, cach_buster: TimeHelper.isoWithOffset() },
  );
  return listIn(response, 'flow_messages');
}

const styles = StyleSheet.create({
  // No `flex`: it also stands in lists, where nothing would be left of it.
  page: { backgroundColor: Colors.offWhite },
  heading: { paddingHorizontal: 20 },
  updating: {
    alignSelf: 'flex-start',
    marginTop: 20,
    padding: 4,
    color: Colors.gray6,
    fontSize: 12,
    borderWidth: 1,
    borderColor: Colors.disabledGray,
  },
  title: { marginTop: 20, color: Colors.deep(Colors.blue), fontSize: 24 },
  description: { marginVertical: 5, color: Colors.gray6, fontSize: 16 },
});
