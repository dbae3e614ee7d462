import { StyleSheet } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { toPoints } from '../lib/records/points';
import { Util } from '../lib/Util';
import { AwesomeButton } from '../ui/AwesomeButton';
import { BonusProgress } from '../ui/BonusProgress';
import { CountdownTicker } from '../ui/CountdownTicker';
import { Dimensions } from '../ui/Dimensions';
import { Text } from '../ui/Text';
import { CardTile } from '../ui/tiles/CardTile';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';

/** Shows the active bonus: extra points that the member can earn for a limited time. */
export function ActiveBonusTile() {
  const bonus = Lib.Bonus.active();
  if (!bonus?.id || bonus.completed_at) return <HomeFeedEmptyTile />;

  const { id, event_counter, expires_at, message, points, reward_title } = bonus;
  const openMessage = () => {
    if (!message) return;
    Lib.Event.track('message_bonus_cta_pressed');
    Lib.Message.follow(message);
  };
  return (
    <CardTile
      icon="hourglass_outline"
      title={Util.cleanString(reward_title || message?.title)}
      style={styles.card}
      testID="ActiveBonusTileView"
    >
      <CountdownTicker
        key={`ends ${expires_at}`}
        end_at={expires_at}
        backgroundColor={boxColor()}
        onComplete={() => Lib.Bonus.init()}
      />
      <BonusProgress key={`${id} ${event_counter}`} bonus={{ ...bonus, id }} />
      {message?.body && <Text style={styles.body}>{message.body}</Text>}
      <AwesomeButton
        text={message?.call_to_action || 'Check It Out'}
        points={toPoints(points)}
        style={styles.button}
        onPress={openMessage}
      />
      <Text style={styles.disclaimer}>
        * Bonuses are limited by supply, first come first served.
      </Text>
    </CardTile>
  );
}

function boxColor() {
  const { Program } = Lib;
  if (Program.is('gleam-play')) return Colors.gpGreen;
  return Program.is('my-lustre-perks') ? Colors.lpPinkDark : Colors.getGold();
}

const styles = StyleSheet.create({
  card: { rowGap: 10 },
  body: { fontSize: 14, lineHeight: 20, textAlign: 'center' },
  button: { width: Dimensions.SCREEN_WIDTH - 80 },
  disclaimer: { color: Colors.gray6, fontSize: 12, textAlign: 'center' },
});
