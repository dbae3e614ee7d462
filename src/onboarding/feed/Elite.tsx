import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { NothingHere } from '../../feeds/NothingHere';
import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { recordWith } from '../../lib/server/response';
import { useServerData } from '../../lib/server/useServerData';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Countdown } from '../../ui/Countdown';
import { Dimensions } from '../../ui/Dimensions';
import { onPage } from '../../ui/onPage';
import { Text } from '../../ui/Text';
import { EliteRewards } from './steps/EliteRewards';
import { firstWeekRewards } from './steps/FeedStep';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'elite openings': number;
  }
}

/** The events of screens that have already shown this offer. */
const offeredBy = ['test_onboarding', 'onboarding_feed_elite2', 'onboarding_feed_elite3'];

type State = 'offered' | 'sending' | 'reserved';

/** Lets the member reserve one of the Elite places that open each hour. */
export function Elite({ navigation }: { navigation?: object }) {
  const [state, setState] = useState<State>('offered');
  if (state === 'reserved') return <Reserved navigation={navigation} />;
  // The member's record has the reservation before the request is done.
  if (state === 'offered' && !isOpen()) return <NothingHere navigation={navigation} />;
  return <Offer navigation={navigation} state={state} setState={setState} />;
}

function isOpen(): boolean {
  const { Member, Targeting } = Lib;
  const { elite, elite_joined_at, elite_reserved_at } = Member.current;
  const isInside = elite_reserved_at || elite || elite_joined_at;
  return Member.elite_allowed() && !isInside && !offeredBy.some(Targeting.has_fired_event);
}

interface OfferProps {
  state: State;
  setState: (state: State) => void;
}

const Offer = onPage(({ state, setState }: OfferProps) => {
  const end = TimeHelper.endOfHour();
  const { data: openings = 0, refresh } = useServerData(['elite openings', end], loadOpenings);

  const reserve = async () => {
    setState('sending');
    const body = await Lib.Member.update({ elite_reserved_at: TimeHelper.isoWithOffset() });
    if (body?.status !== 'success') {
      setState('offered');
      Lib.Member.handleRefusal(body);
      refresh();
      return;
    }
    Lib.Event.track('elite_reservation_started');
    Lib.Message.create({ name: 'ELITE:Day1:M1:Reserved Spot (Do not change name)' });
    setState('reserved');
  };

  return (
    <View style={styles.panel} testID="Elite">
      <View style={[styles.pill, { backgroundColor: Colors.getGold() }]}>
        <Countdown
          key={end.getTime()}
          end_at={end}
          prepend={
            openings > 0
              ? `Only ${openings} of 20 left this hour `
              : 'More reservations available soon. '
          }
          style={styles.time}
        />
      </View>
      <Text role="heading" style={styles.title}>
        Become Elite
      </Text>
      <Text style={styles.text}>Earn up to {firstWeekRewards()} Rewards in 7 Days</Text>
      <EliteRewards />
      {openings > 0 && (
        <AwesomeButton
          theme="green"
          text="Reserve Your Spot"
          style={styles.button}
          disabled={state === 'sending'}
          onPress={reserve}
        />
      )}
      <Text style={styles.note}>* For New Players Only</Text>
    </View>
  );
});

async function loadOpenings() {
  const response = await Lib.Remote.get<{ openings?: number }>('/member/elite_openings');
  const openings = recordWith(response, 'openings');
  return openings && toPoints(openings.openings);
}

const Reserved = onPage(() => (
  <View style={styles.reserved}>
    <Text role="heading" style={[styles.done, { color: Colors.getGold() }]}>
      Elite Reservation Complete!
    </Text>
    <Text style={styles.hint}>Use daily for exclusive offers</Text>
  </View>
));

const { SCREEN_WIDTH } = Dimensions;

const styles = StyleSheet.create({
  panel: {
    width: SCREEN_WIDTH,
    alignItems: 'center',
    paddingVertical: 40,
    borderColor: Colors.lightGray,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    backgroundColor: Colors.offWhite,
  },
  pill: { height: 30, justifyContent: 'center', paddingHorizontal: 15, borderRadius: 15 },
  time: { color: Colors.brown, fontWeight: 'bold' },
  title: {
    marginTop: 15,
    color: Colors.darkened(Colors.green),
    fontSize: 35,
    lineHeight: 44,
    fontWeight: 'bold',
  },
  text: { color: Colors.gray6, fontSize: 20, lineHeight: 28, textAlign: 'center' },
  button: { width: 250 },
  note: { marginTop: 10, color: Colors.gray6, fontSize: 12 },
  reserved: {
    width: SCREEN_WIDTH,
    height: SCREEN_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 30,
    backgroundColor: 'black',
  },
  done: { fontSize: 35, lineHeight: 44, fontWeight: 'bold', textAlign: 'center' },
  hint: { marginTop: 10, color: 'white', fontSize: 20, lineHeight: 28, textAlign: 'center' },
});
