import { View } from 'react-native';
import { Colors } from '../../../src/account/Colors';
import { Theme } from '../../../src/account/Theme';
import { provide } from '../../../src/lib/Lib';
import { BonusProgress } from '../../../src/ui/BonusProgress';
import { Countdown } from '../../../src/ui/Countdown';
import { CountdownTicker } from '../../../src/ui/CountdownTicker';
import { Gauge } from '../../../src/ui/Gauge';
import { Loader } from '../../../src/ui/Loader';
import { LoadingDots } from '../../../src/ui/LoadingDots';
import { ProgressBar } from '../../../src/ui/ProgressBar';
import { ProgressCircle } from '../../../src/ui/ProgressCircle';
import { Skeleton } from '../../../src/ui/Skeleton';
import { SmallStepProgress } from '../../../src/ui/SmallStepProgress';
import type { Shelf } from '../Shelf';

export const loading: Shelf = {
  dots: () => <LoadingDots style={{ color: Theme.text() }} />,
  loader: () => <Loader text="Loading your apps" style={{ height: 200 }} />,
  // The children only lend their sizes and corners: a square of 60, two lines of text beside it,
  // and a block below.
  skeleton: () => (
    <Skeleton>
      <View style={{ flexDirection: 'row', alignItems: 'center' }}>
        <View style={{ width: 60, height: 60, borderRadius: 12 }} />
        <View style={{ marginLeft: 15 }}>
          <View style={{ width: 200, height: 16, borderRadius: 4 }} />
          <View style={{ width: 140, height: 12, borderRadius: 4, marginTop: 8 }} />
        </View>
      </View>
      <View style={{ height: 120, borderRadius: 10, marginTop: 15 }} />
    </Skeleton>
  ),
};

// Each bonus has ten events. Its id is the number of completed ones.
const Bonus = {
  active: () => null,
  // The id carries the progress: the entry with id 3 gets 3 of 10 events, or 30 percent. The
  // function is async, so the first render happens before the numbers arrive.
  find: async (id: number) => ({ event_count: 10, event_counter: id }),
};
provide({ Bonus: () => Bonus });

/**
 * The extra 500 ms cover the time until the first paint. Without them a countdown of 42 minutes
 * that drops fractions would open at 41:59 instead of 42:00. Negative minutes give an end in the
 * past.
 */
const inMinutes = (minutes: number) => Date.now() + minutes * 60_000 + 500;

export const progress: Shelf = {
  // The bars take `percent` as a number, as a numeric string, and as "1,250", which has a
  // thousands separator and lies above 100.
  bar: () => <ProgressBar percent={40} style={{ width: '100%' }} />,
  'bar, high': () => (
    <ProgressBar percent="75" fillColor={Colors.green} style={{ width: '100%', height: 25 }} />
  ),
  'bar, full': () => <ProgressBar percent="1,250" style={{ width: '100%' }} />,
  'bar, empty': () => <ProgressBar percent={0} style={{ width: '100%' }} />,
  bonus: () => <BonusProgress bonus={{ id: 3 }} />,
  // Value and labels are independent props, so keep them in step by hand: 9,000 of 15,000 is the
  // 60 of 100 that the circle draws.
  circles: () => (
    <View style={{ flexDirection: 'row', justifyContent: 'space-around' }}>
      <ProgressCircle
        size={150}
        value={60}
        maxValue={100}
        barColor={[Colors.gold]}
        label="9,000 points"
        subLabel="of 15,000"
        labelColor={Theme.text()}
        image="http://gallery.test/prize.png"
      />
      <ProgressCircle
        size={110}
        value={25}
        maxValue={100}
        barColor={[Colors.teal2]}
        labelColor={Theme.text()}
      />
      <ProgressCircle size={50} value={80} maxValue={100} barColor={[Colors.teal2]} />
    </View>
  ),
  gauge: () => (
    <View style={{ height: 110, alignItems: 'center' }}>
      <Gauge fill={75} tintColor={Colors.teal2} backgroundColor={Colors.gray8} />
    </View>
  ),
  steps: () => <SmallStepProgress steps={[1, 2, 3, 4]} completed={[1, 2]} />,
  // The lengths cover different units: 42 minutes stay below an hour, 1505 are 1 day, 1 hour and 5
  // minutes, and -1 is already over.
  countdown: () => (
    <Countdown
      end_at={inMinutes(42)}
      prepend="These battles end in "
      style={{ color: Theme.text() }}
    />
  ),
  'countdown, days': () => <Countdown end_at={inMinutes(1505)} style={{ color: Theme.text() }} />,
  'countdown, over': () => <Countdown end_at={inMinutes(-1)} style={{ color: Theme.text() }} />,
  // 62 minutes just pass the hour, and the 7300 further down are 5 days, 1 hour and 40 minutes.
  ticker: () => <CountdownTicker end_at={inMinutes(62)} />,
  'ticker, hourly': () => (
    <CountdownTicker end_at={inMinutes(42)} hourly backgroundColor={Colors.teal2} />
  ),
  'ticker, days': () => <CountdownTicker end_at={inMinutes(7300)} />,
};
