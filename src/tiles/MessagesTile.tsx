import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { pluralize } from '../lib/records/pluralize';
import { useTrigger } from '../lib/rendering/useTrigger';
import { hasEnded } from '../lib/time/hasEnded';
import type { MessageRecord } from '../messaging/MessageModel';
import { MessageRow } from '../messaging/MessageRow';
import { useInbox } from '../messaging/useInbox';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { Ion } from '../ui/icons/Ion';
import { ListStatus } from '../ui/List';
import { Row } from '../ui/Row';
import { CardTile } from '../ui/tiles/CardTile';
import { useReservedHeight } from '../ui/tiles/TileSlot';

/** Lists unread messages, and messages whose bonus can still be earned. */
export function MessagesTile() {
  const list = useInbox();
  const { data: messages, hasFailed, refresh, isRefreshing } = list;
  useReservedHeight(!messages && !hasFailed);
  useTrigger('ProfileRoom.focused', () => void refresh());
  const open = messages?.filter(isOpen);
  return (
    <CardTile
      icon="mail_outline"
      iconSize={90}
      title="Messages"
      subtitle={open ? summaryOf(open) : (!hasFailed || isRefreshing) && 'Loading...'}
      testID="MessagesTileView"
    >
      <Pressable
        role="button"
        aria-label="Message Settings"
        hitSlop={10}
        style={styles.settings}
        onPress={() => Lib.Modals.component(<Lib.MessagesSettings />)}
      >
        <Ion name="md-settings" size={30} color={Colors.gray6} />
      </Pressable>
      {open ? (
        <View style={styles.rows}>
          {open.map((message) => (
            <Row
              key={message.id}
              item={message}
              renderItem={(item) => <MessageRow message={item} />}
            />
          ))}
        </View>
      ) : (
        <ListStatus
          list={list}
          skeleton={<View style={styles.rows} />}
          what="The list of messages"
          textColor={Colors.gray6}
        />
      )}
      <AwesomeButton
        text="View All"
        style={styles.button}
        onPress={() => Lib.Router.goto('messages', { source: 'messages_tile' })}
      />
    </CardTile>
  );
}

const hasOpenBonus = ({ bonus }: MessageRecord) =>
  Boolean(bonus) && !bonus?.completed_at && !hasEnded(bonus?.expires_at);

const isOpen = (message: MessageRecord) => {
  const { bonus, completed_at, viewed_at } = message;
  return bonus ? hasOpenBonus(message) && !(viewed_at && completed_at) : !viewed_at;
};

/** "You have 1 unread message and 2 active bonuses." */
function summaryOf(messages: readonly MessageRecord[]) {
  if (!messages.length) return "You're all caught up on messages. 🎉";
  const unread = messages.filter(({ viewed_at }) => !viewed_at).length;
  const bonuses = messages.filter(hasOpenBonus).length;
  const bonusPart = bonuses ? ` and ${pluralize(bonuses, 'active bonus', 'active bonuses')}` : '';
  return `You have ${pluralize(unread, 'unread message')}${bonusPart}.`;
}

const styles = StyleSheet.create({
  settings: { position: 'absolute', top: 10, right: 10 },
  rows: { alignSelf: 'stretch', gap: 10, marginBottom: 15 },
  button: { width: Dimensions.SCREEN_WIDTH - 80 },
});
