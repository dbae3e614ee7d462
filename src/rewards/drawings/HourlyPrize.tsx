/*
 * Shows the drawing of the current hour: prize, rules, last winner, entries, countdown and a
 * button that leads to the next entry. The data comes from useHourlyDrawing, which also listens
 * for the event that earns entries and raises event_count in the cached list, so the screen
 * follows without a request. HourlyPrize picks the first drawing and passes it down; Drawing,
 * Status and CallToAction read their fields from that one object. When the countdown ends, Status
 * calls renewHourlyDrawing, and the answer comes back down the same way.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { Trigger } from '../../lib/Trigger';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { useViewed } from '../../lib/tracking/useViewed';
import { noSurveysText, useSurveyPartners } from '../../partners/surveys/useSurveyPartners';
import { Avatar } from '../../ui/Avatar';
import { Button } from '../../ui/Button';
import { Countdown } from '../../ui/Countdown';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { ListStatus } from '../../ui/List';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import type { ContestOccurrence } from '../Contests';
import { EntryButton } from './EntryButton';
import { FeaturedRedemption } from './FeaturedRedemption';
import { renewHourlyDrawing, useHourlyDrawing } from './hourlyDrawing';
import { NoDrawing } from './NoDrawing';

/**
 * Merges the event into the shared Events interface, which lets Trigger.fire accept its name with
 * type checking.
 */
declare module '../../lib/Trigger' {
  interface Events {
    /** The screen of the hourly drawing was opened. */
    'HourlyPrize.mounted': undefined;
  }
}

interface Props {
  drawing: ContestOccurrence;
}

/** The drawing of this hour, with the member's entries and the way to earn another one. */
export function HourlyPrize({ source = '' }: { source?: string }) {
  const list = useHourlyDrawing();
  useViewed('hourly_prize_viewed', { source });
  // The empty dependency list makes this fire once per opening, not again when the count or the
  // drawing changes.
  useEffect(() => {
    Trigger.fire('HourlyPrize.mounted');
  }, []);

  // An empty list and a list that is still loading both give undefined here; ListStatus tells them
  // apart. As soon as there is a drawing it takes precedence, so it stays visible during a
  // refresh.
  const drawing = list.data?.[0];
  return (
    <Page onRefresh={list.refresh} isRefreshing={list.isRefreshing} testID="HourlyPrize">
      {drawing ? (
        <Drawing drawing={drawing} />
      ) : (
        <ListStatus list={list} empty={<NoDrawing />} what="The prize" />
      )}
    </Page>
  );
}

/**
 * Adapts texts and button to the event that earns entries. Fist bumps and surveys get a rule in
 * words. For surveys the button also depends on whether there are partners to offer one.
 */
function Drawing({ drawing }: Props) {
  const { entry_event_name: event, event_count, body } = drawing;
  const isForSurveys = event === 'survey_complete';
  // Hooks have to run on every render, so this one is called for other events too and is told by
  // its argument whether surveys matter.
  const { data: partners, hasFailed } = useSurveyPartners(isForSurveys);
  // While the partners are loading, `partners?.length` is undefined and the drawing counts as
  // open. Only a failure or an empty list replaces the button with the text about missing surveys.
  const isClosed = isForSurveys && (hasFailed || partners?.length === 0);
  const steps = toPoints(drawing.entry_event_count);
  const color = { color: Theme.text() };
  // For other events this is false, and the rule is left out. With 5 steps a fist bump drawing
  // reads "Every 5 fist bumps gets you one entry."
  const rule =
    event === 'fist_bump' ? `Every ${steps} fist bumps` : isForSurveys && 'Each completed survey';
  return (
    <>
      <View style={styles.circle}>
        <Image
          source={{ uri: Lib.Contests.getContestPrizeImageUrl(drawing) }}
          resizeMode="contain"
          style={styles.picture}
          testID="Hourly Prize Image"
        />
      </View>
      <Text role="heading" style={[styles.title, color, Theme.textShadow()]}>
        Enter To Win!
      </Text>
      <Text style={[styles.text, color]}>
        {'Every hour, we select a random winner to\nreceive enough points for a $5 gift card!'}
        {isForSurveys && !isClosed && '\nJust take a survey to enter!'}
      </Text>
      <Status drawing={drawing} />
      {rule && <Text style={[styles.rule, color]}>{`${rule}\ngets you one entry.`}</Text>}
      {event === 'fist_bump' && (
        <Text style={[styles.text, color]}>{`${toPoints(event_count)} of ${steps} done`}</Text>
      )}
      <Text style={[styles.body, color]}>{body}</Text>
      {isClosed ? (
        <Text style={[styles.text, color]}>{noSurveysText}</Text>
      ) : (
        <CallToAction drawing={drawing} />
      )}
      {Lib.Member.isDeveloper() && event && (
        <Button text={`Fire Event "${event}"`} onPress={() => Lib.Event.track(event)} />
      )}
      <Text style={[styles.disclaimer, { color: Theme.text('disclaimer') }]}>
        *One winner, per hour, across all Kavari Rewards apps
      </Text>
    </>
  );
}

/** Shows the last winner, the member's entries and the remaining time. */
function Status({ drawing }: Props) {
  const { previous_winner: winner, entry_count, max_entries_per_player } = drawing;
  // Kept in the state, so that the countdown also ends if the phone was asleep at the full hour.
  const [end, setEnd] = useState(TimeHelper.endOfHour);
  // Runs when the countdown reaches `end`. The new end changes the key of the Countdown, which
  // mounts it afresh for the next hour; the renewal fetches the drawing that belongs to it. With
  // the first step alone the old entries would stay under a new clock, with the second alone the
  // clock would stay at its end.
  const beginHour = () => {
    setEnd(TimeHelper.endOfHour());
    renewHourlyDrawing();
  };
  // The default theme gets a translucent black band, others their contrast colour. The texts on it
  // are off-white in both cases.
  const backgroundColor = Theme.isDefault() ? 'rgba(0, 0, 0, 0.25)' : Theme.contrastColor();
  return (
    <View style={[styles.band, { backgroundColor }]}>
      <Column title={winner?.name || winner?.avatar ? 'LAST WINNER' : ''}>
        {winner?.avatar && <Avatar size={50} />}
        <Text style={styles.small} numberOfLines={1}>
          {winner?.name}
        </Text>
      </Column>
      <Column title="ENTRIES/HR">
        <Text style={styles.number} testID="Hourly Prize Entries">
          {toPoints(entry_count)}
        </Text>
        <Text style={styles.small}>of {toPoints(max_entries_per_player) || 'Unlimited'}</Text>
      </Column>
      <Column title="TIME LEFT">
        <Countdown
          key={end.getTime()}
          end_at={end}
          onComplete={beginHour}
          style={styles.number}
          testID="Hourly Prize Timer"
        />
      </Column>
    </View>
  );
}

/**
 * Takes an equal share of the band through `flex: 1`, so the entries stay in the middle even if
 * there is no last winner and the first column is empty.
 */
const Column = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.column}>
    <Text style={styles.columnTitle}>{title}</Text>
    {children}
  </View>
);

/** Button that leads to the next entry. Fist bumps and surveys have their own. */
function CallToAction({ drawing }: Props) {
  const { entry_event_name: event, entry_event_target: target } = drawing;
  // This branch shows no count of its own, which is why Drawing prints "3 of 5 done" for fist
  // bumps.
  if (event === 'fist_bump') {
    return (
      <FeaturedRedemption
        buttonOnly
        buttonType={Colors.programButtonType()}
        source="hourly_prize"
      />
    );
  }
  // Reached only while surveys are open, since Drawing leaves out the whole button when they are
  // closed.
  if (event === 'survey_complete') {
    return <Lib.TakeSurveyTile max buttonType={Colors.programButtonType()} />;
  }
  const open = () => {
    // With the tab navigator as home, the feed is announced through Trigger and whoever listens
    // has to show it. Any other target, or the feed under another home route, is followed by the
    // router, with the target passed as `type` too.
    if (target === 'feed' && Lib.Router.homeRoute === 'tab_navigator') {
      Trigger.fire('HourlyPrize.feed');
    } else Lib.Router.follow(target, { source: 'hourly_prize', type: target });
  };
  return <EntryButton contest={drawing} onPress={open} testID="Hourly Prize Call To Action" />;
}

/**
 * Read once when the module loads, so the sizes below don't follow a later change of the window.
 * At 400 the circle is 120 wide with a radius of 60, which makes it round, and the picture in it
 * is 80.
 */
const width = Dimensions.SCREEN_WIDTH;

const styles = StyleSheet.create({
  circle: {
    width: 0.3 * width,
    height: 0.3 * width,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.offWhite,
    borderRadius: 0.15 * width,
  },
  picture: { width: 0.2 * width, height: 0.2 * width },
  title: { marginTop: 15, fontSize: 28, lineHeight: 34, fontWeight: 'bold' },
  text: { marginTop: 8, fontSize: 15, lineHeight: 21, textAlign: 'center' },
  band: { width, flexDirection: 'row', marginVertical: 20, paddingVertical: 15 },
  column: { flex: 1, alignItems: 'center', paddingHorizontal: 5 },
  columnTitle: { marginBottom: 8, color: Colors.offWhite, fontSize: 13, fontWeight: 'bold' },
  number: { color: Colors.offWhite, fontSize: 32, lineHeight: 50, fontWeight: 'bold' },
  small: { marginTop: 4, color: Colors.offWhite, fontSize: 14 },
  rule: { fontSize: 20, lineHeight: 26, fontWeight: 'bold', textAlign: 'center' },
  body: { maxWidth: 0.75 * width, marginVertical: 10, lineHeight: 20, textAlign: 'center' },
  disclaimer: {
    marginTop: 20,
    marginHorizontal: 30,
    fontSize: 11,
    fontWeight: 'bold',
    textAlign: 'center',
  },
});
