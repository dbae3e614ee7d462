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
  /** The entry of a content list that describes the flow. */
  content?: { config?: FlowConfig | null };
  message_template_id?: number | string;
}

/** Shows the latest message of a series, and the next one as soon as it arrives. */
export function MessageFlowView({ content, message_template_id }: Props) {
  // In a link, every parameter is a text.
  const config = isRecord(content) ? content.config : null;
  const template = config ? config.message_template_id : message_template_id;
  const key = ['message flow', template] as const;
  const { data: messages } = useServerData(key, () => load(template), {
    refreshOn: ['Message.onPushReceived'],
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

/** Loads the messages of a flow that were sent so far, the latest one last. */
async function load(message_template_id?: number | string) {
  const response = await Lib.Message.remote.get<{ flow_messages?: MessageRecord[] }>(
    '/messages/flow.json',
    // Prevents a cached response. The server expects this spelling.
    { message_template_id, cach_buster: TimeHelper.isoWithOffset() },
  );
  return listIn(response, 'flow_messages');
}

const styles = StyleSheet.create({
  // No `flex` here: in a list, it would collapse to no height.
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
  title: { marginTop: 20, color: Colors.darkened(Colors.blue), fontSize: 24 },
  description: { marginVertical: 5, color: Colors.gray6, fontSize: 16 },
});
