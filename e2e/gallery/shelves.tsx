/*
 * Defines the gallery's examples of UI components, grouped into shelves that map the name of a
 * state to a function that renders it. Helpers build the repeated parts, such as slides, tab pages
 * and buttons that open a modal, and small components hold state where an example needs it. The
 * last two objects export the result: screens for what needs a page of its own, shelves for the
 * rest. The functions run after the module has loaded, so they can use constants that are declared
 * further down. Tests find the examples by their names, labels and sizes.
 */
import { type ComponentType, type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../src/account/Colors';
import { Theme } from '../../src/account/Theme';
import { handles } from '../../src/lib/handles';
import { ArrowGuide } from '../../src/ui/ArrowGuide';
import { Avatar } from '../../src/ui/Avatar';
import { AwesomeButton } from '../../src/ui/AwesomeButton';
import { BottomDrawer } from '../../src/ui/BottomDrawer';
import { Button, type ButtonHandle } from '../../src/ui/Button';
import { Carousel } from '../../src/ui/Carousel';
import { CheckBox } from '../../src/ui/CheckBox';
import { Collapsible } from '../../src/ui/Collapsible';
import { ConfettiCannon, type ConfettiHandle } from '../../src/ui/ConfettiCannon';
import { Countdown } from '../../src/ui/Countdown';
import { CountdownTicker } from '../../src/ui/CountdownTicker';
import { DataListView } from '../../src/ui/DataListView';
import { DescriptionModal } from '../../src/ui/DescriptionModal';
import { Dimensions } from '../../src/ui/Dimensions';
import { Empty } from '../../src/ui/Empty';
import { Gauge } from '../../src/ui/Gauge';
import { HTMLView } from '../../src/ui/HTMLView';
import { KRDropdown } from '../../src/ui/KRDropdown';
import { Loader } from '../../src/ui/Loader';
import { LoadingDots } from '../../src/ui/LoadingDots';
import { Marquee } from '../../src/ui/Marquee';
import { Modals } from '../../src/ui/Modals';
import { OptionsModal } from '../../src/ui/OptionsModal';
import { Overlay } from '../../src/ui/Overlay';
import { ProgressBar } from '../../src/ui/ProgressBar';
import { ProgressCircle } from '../../src/ui/ProgressCircle';
import { Ribbon } from '../../src/ui/Ribbon';
import { RoomHeader } from '../../src/ui/RoomHeader';
import { SearchBar } from '../../src/ui/SearchBar';
import { Skeleton } from '../../src/ui/Skeleton';
import { SmallStepProgress } from '../../src/ui/SmallStepProgress';
import { Styles } from '../../src/ui/Styles';
import { SupportCarousel } from '../../src/ui/SupportCarousel';
import { Tabber } from '../../src/ui/Tabber';
import { Text } from '../../src/ui/Text';
import { TextField } from '../../src/ui/TextField';
import { Unavailable } from '../../src/ui/Unavailable';
import { ViewPager } from '../../src/ui/ViewPager';
import { Wheel } from '../../src/ui/Wheel';

/**
 * The values are functions, so elements are created when an example is rendered and not when the
 * module loads. Calls inside them, such as Theme.text(), are therefore also made at that later
 * moment.
 */
type Shelf = Record<string, () => ReactNode>;

/**
 * The first call fixes the answer, and the function it returns serves as a ref. React calls a ref
 * with the button after mounting and with null when it goes away, hence the `?.`.
 */
const reveal = (isCorrect: boolean) => (button: ButtonHandle | null) =>
  button?.setState({ answerReveal: true, answerCorrect: isCorrect });

/**
 * The label "FIRST NAME" is how a test finds the empty field, so it can't be renamed here alone.
 */
const text: Shelf = {
  // The points box sets alignSelf because a child of a column is otherwise stretched to the full
  // width. The sentence with numberOfLines is long on purpose: it must not fit in one line for the
  // cut to show.
  text: () => (
    <View style={{ backgroundColor: '#fff', padding: 15, borderRadius: 10 }}>
      <Text>The quick brown fox jumps over the lazy dog. 1,250 points</Text>
      <Text style={Styles.text.bold}>Bold: the quick brown fox jumps</Text>
      <Text style={Styles.text.h1}>Heading one</Text>
      <Text style={Styles.text.h2}>Heading two</Text>
      <Text style={Styles.text.h3}>Heading three</Text>
      <Text style={Styles.text.title}>Title</Text>
      <Text numberOfLines={1}>
        One line only, and everything that does not fit in it is cut off at its end
      </Text>
      <View style={[Styles.text.points, { alignSelf: 'flex-start' }]}>
        <Text style={Styles.text.pointsText}>1,250</Text>
      </View>
    </View>
  ),
  'text field, empty': () => <TextField label="FIRST NAME" />,
  'text field, filled': () => <TextField label="EMAIL ADDRESS" defaultValue="sam@example.com" />,
  'text field, error': () => (
    <TextField label="ZIP" defaultValue="123" error="5 digits (- 4 digits optional)" />
  ),
  'text field, centred, help': () => (
    <TextField
      label="YOUR PHONE NUMBER"
      defaultValue="(602) 555-0100"
      help="(No VoIP numbers allowed)"
      style={{ textAlign: 'center' }}
    />
  ),
  'text field, hidden': () => <TextField label="Password" defaultValue="secret" secureTextEntry />,
};

/**
 * The list of types is turned into entries that use the type as name, text and buttonType. "teal"
 * becomes a button that reads "teal" in that type, so a new type needs just one more string. A key
 * written after the spread would replace a generated one of the same name.
 */
const buttons: Shelf = {
  base: () => <Button text="Base" />,
  ...Object.fromEntries(
    [
      'primary',
      'blue',
      'teal',
      'lightNavy',
      'red',
      'gray',
      'placeholder',
      'prize',
      'prizeChosen',
      'gpRust',
    ].map((type) => [type, () => <Button text={type} buttonType={type} />]),
  ),
  disabled: () => <Button text="Disabled" buttonType="blue" disabled />,
  small: () => <Button text="Earn" lightText="in 3 days" buttonType="blue" size="small" />,
  // An icon is given as one string, with the set before the bar and the icon's name after it.
  icon: () => <Button text="Fist bump" icon="fontawesome|hand-rock-o" buttonType="blue" />,
  'own icon': () => <Button text="Favourite" icon="pika|star" buttonType="green" />,
  points: () => <Button text="Play a trivia game" points={1500} buttonType="teal" />,
  'points, max': () => <Button text="Play a trivia game" points={1500} max buttonType="teal" />,
  'small, points': () => <Button text="Open" points={1500} size="small" buttonType="teal" />,
  bubble: () => <Button text="Enter now" bubble="FREE" buttonType="blue" />,
  // The selected look is set here through the button's state, not through a prop. The ref also
  // receives null on unmounting, which `?.` skips.
  selected: () => <Button text="Selected" ref={(button) => button?.setState({ selected: true })} />,
  'right answer': () => (
    <Button text="Phoenix" buttonType="green" ref={reveal(true)} style={{ height: 40 }} />
  ),
  'wrong answer': () => <Button text="Tucson" buttonType="red" ref={reveal(false)} />,
};

/**
 * Works like the shelf of buttons above, but the generated name goes to the theme prop.
 * AwesomeButton takes its colours by theme, where Button uses buttonType.
 */
const raised: Shelf = {
  ...Object.fromEntries(
    [
      'primary',
      'secondary',
      'tertiary',
      'install',
      'app_usage',
      'placeholder',
      'gold',
      'decline',
      'completed',
      'initial_purchase',
      'pending',
    ].map((theme) => [theme, () => <AwesomeButton text={theme} theme={theme} />]),
  ),
  disabled: () => <AwesomeButton text="Disabled" disabled />,
  loading: () => <AwesomeButton text="Saving" loading theme="blue" />,
  points: () => <AwesomeButton text="Play now" points={1500} theme="blue" />,
  // Differs from the example before it by max and an icon. The points stay at 1500, so the two can
  // be compared directly.
  max: () => <AwesomeButton text="Play now" points={1500} max icon="ion|md-play" theme="blue" />,
  bubble: () => <AwesomeButton text="Answer" bubble="25-250" theme="green" />,
  light: () => (
    <AwesomeButton text="Buy" lightText="$50" theme="green" style={{ height: 45, width: 150 }} />
  ),
  // Passes children and no text, which covers a button whose content is supplied by the caller.
  content: () => (
    <AwesomeButton theme="red">
      <Text style={{ color: 'white' }}>Own content</Text>
    </AwesomeButton>
  ),
};

const loading: Shelf = {
  // The colour is read on rendering, so it follows the theme with which the page was opened.
  dots: () => <LoadingDots style={{ color: Theme.text() }} />,
  loader: () => <Loader text="Loading your apps" style={{ height: 200 }} />,
  // The inner views set sizes, margins and corners but no colour. By themselves they would be
  // invisible, so the grey shapes have to come from Skeleton. Together they imitate a row with an
  // icon and two lines of text, and a block of 120 below it.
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

/**
 * Returns a time in milliseconds. The extra half second makes up for the time until the first
 * rendering: inMinutes(42) lies 2,520,500 ms ahead, so 300 ms later there are still 42 full
 * minutes left. Without it a countdown would start at 41 minutes and 59 seconds.
 */
const inMinutes = (minutes: number) => Date.now() + minutes * 60_000 + 500;

const progress: Shelf = {
  // The four bars pass percent in different forms: as a number, as a string, and as "1,250", which
  // is above 100 and has a thousands separator. Number("1,250") is NaN, so this string can't
  // simply be converted.
  bar: () => <ProgressBar percent={40} style={{ width: '100%' }} />,
  'bar, high': () => (
    <ProgressBar percent="75" fillColor={Colors.green} style={{ width: '100%', height: 25 }} />
  ),
  'bar, full': () => <ProgressBar percent="1,250" style={{ width: '100%' }} />,
  'bar, empty': () => <ProgressBar percent={0} style={{ width: '100%' }} />,
  // From large to small, the circles leave out more: the first has labels and an image, the second
  // just a label colour, the third none of these. openGallery answers the image's address with a
  // drawn picture, so nothing is loaded from the network.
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
  // The completed steps are listed by their values, so 1 and 2 are done while 3 and 4 are open.
  steps: () => <SmallStepProgress steps={[1, 2, 3, 4]} completed={[1, 2]} />,
  // The end is calculated on rendering. If this example is rendered again, its end moves on too,
  // and the countdown starts over from 42 minutes.
  countdown: () => (
    <Countdown
      end_at={inMinutes(42)}
      prepend="These battles end in "
      style={{ color: Theme.text() }}
    />
  ),
  'countdown, days': () => <Countdown end_at={inMinutes(1505)} style={{ color: Theme.text() }} />,
  // The minutes are chosen to fill different units: 62 is 1 hour and 2 minutes, and 7300 is 5
  // days, 1 hour and 40 minutes. The 1505 of the countdown above is 1 day, 1 hour and 5 minutes.
  ticker: () => <CountdownTicker end_at={inMinutes(62)} />,
  'ticker, hourly': () => (
    <CountdownTicker end_at={inMinutes(42)} hourly backgroundColor={Colors.teal2} />
  ),
  'ticker, days': () => <CountdownTicker end_at={inMinutes(7300)} />,
};

const layout: Shelf = {
  'room header': () => <RoomHeader title="FIST BUMP" />,
  // The background is the theme's own, so the ribbon matches the page behind it in either theme.
  // The coloured variant changes nothing but the color prop and the text.
  ribbon: () => (
    <Ribbon background={Theme.background()}>
      <Text style={{ color: 'white', fontWeight: 'bold' }}>WINNER OF THE DAY</Text>
    </Ribbon>
  ),
  'ribbon, coloured': () => (
    <Ribbon background={Theme.background()} color={Colors.gold}>
      <Text style={{ color: 'white', fontWeight: 'bold' }}>DAILY BONUS</Text>
    </Ribbon>
  ),
  avatar: () => <Avatar size={60} />,
  'arrow guide': () => <ArrowGuide show />,
  empty: () => <Empty style={{ height: 150 }} />,
  'empty, icon': () => (
    <Empty icon="fontawesome|calendar" message="No games this week" style={{ height: 150 }} />
  ),
  // The wrapper gives a fixed height, so a component made to fill its parent has a definite space
  // here.
  unavailable: () => (
    <View style={{ height: 320 }}>
      <Unavailable />
    </View>
  ),
  // `html` is declared below this shelf. That works because the function reads it on rendering,
  // when the whole module has been evaluated.
  html: () => (
    <View style={{ padding: 15, backgroundColor: '#fff', borderRadius: 10 }}>
      <HTMLView value={html} />
    </View>
  ),
  // The text must be wider than its box for there to be something to scroll. At 24 pixels and in
  // bold, these 35 characters don't fit into 200.
  marquee: () => (
    <View style={{ width: 200 }}>
      <Marquee
        text="Castle Builders: The Great Adventure"
        style={{ color: Theme.text(), fontSize: 24, fontWeight: 'bold' }}
      />
    </View>
  ),
};

/**
 * One string covers many cases for HTMLView: numeric and named entities, nested tags, a line break
 * in the source, a list item without an end tag, a script element, and loose text after the list.
 * Tidying up the markup would remove some of them.
 */
const html = `<h3>How to use it</h3><p>Open <a href="https://example.com">the shop&#39;s page</a> and enter
  the <b>claim code</b>. It&nbsp;works <i>once</i>.</p><ul><li>Sign in</li><li>Enter the code<li>Save &amp; enjoy</ul>
  <script>alert(1)</script>No refunds.<br>Ben &amp; Co&#8482;`;

/**
 * Counts from 0 but shows the number from 1, so slide(2) reads "Slide 3". The key is set here
 * because the callers use this function inside map.
 */
const slide = (index: number) => (
  <View
    key={index}
    style={{
      height: 160,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'white',
      borderRadius: 10,
    }}
  >
    <Text style={{ fontSize: 30 }}>{`Slide ${index + 1}`}</Text>
  </View>
);
/**
 * Builds one tab for Tabber. The height applies to the white box alone, and the margin of 15 is
 * added around it. Two pages therefore differ by exactly the difference of their heights, as with
 * 150 and 300 in the "tabs" example.
 */
const page = (name: string, height: number) => ({
  name,
  children: (
    <View style={{ height, margin: 15, padding: 20, backgroundColor: 'white', borderRadius: 10 }}>
      <Text>{name}</Text>
    </View>
  ),
});

const paging: Shelf = {
  // The negative margin lets the carousel reach 15 pixels beyond its parent on both sides.
  // firstItem counts from 0, so 1 opens "Slide 2" and leaves a neighbour to swipe to in both
  // directions.
  carousel: () => (
    <View style={{ marginHorizontal: -15 }}>
      <Carousel itemWidth={352} firstItem={1}>
        {[0, 1, 2, 3].map(slide)}
      </Carousel>
    </View>
  ),
  // Opens on the second tab, which is selected in lower case although its name is "Schedule". A
  // test depends on this start and on the two heights: it switches to Roster, expects the exhibit
  // to shrink by 150, and swipes back.
  tabs: () => (
    <View style={{ marginHorizontal: -15 }}>
      <Tabber tabs={[page('Roster', 150), page('Schedule', 300)]} selected="schedule" />
    </View>
  ),
  'tabs, three': () => (
    <View style={{ marginHorizontal: -15 }}>
      <Tabber width={332} tabs={['TOTAL', 'DAILY', 'RECENT'].map((name) => page(name, 80))} />
    </View>
  ),
  'tabs, five': () => (
    <View style={{ marginHorizontal: -15 }}>
      <Tabber
        tabs={['Gear', 'Gift Cards', 'Sweepstakes', 'Specials', 'Mine'].map((name) =>
          page(name, 80),
        )}
      />
    </View>
  ),
  'pager, dots': () => (
    <View style={{ height: 200, marginHorizontal: -15 }}>
      <ViewPager bar="dots" position="bottom" backgroundColor={Colors.teal2}>
        {[0, 1, 2].map((index) => (
          <View key={index} style={{ padding: 30 }}>
            {slide(index)}
          </View>
        ))}
      </ViewPager>
    </View>
  ),
  'pager, tabs': () => (
    <View style={{ height: 150, marginHorizontal: -15, backgroundColor: 'white' }}>
      <ViewPager bar="tabs" position="top">
        <Page tabLabel="One" />
        <Page tabLabel="Two" />
        <Page tabLabel="Three" />
      </ViewPager>
    </View>
  ),
  support: () => (
    <View style={{ marginHorizontal: -15 }}>
      <SupportCarousel />
    </View>
  ),
  wheel: () => <Ages />,
};

/**
 * Stands for one page of the pager. The label is a prop of the child, so the pager can read it for
 * its bar, while the page itself prints it as content.
 */
const Page = ({ tabLabel }: { tabLabel: string }) => (
  <Text style={{ padding: 20 }}>{tabLabel}</Text>
);

/**
 * A wheel with the 98 numbers from 13 to 110. The itemHeight of 100 must equal the height of the
 * view in renderItem, because the wheel is told the height and does not get it from the row.
 */
function Ages() {
  // Holds an index, not an age: 2 stands for 15. It must start with the same value as firstItem,
  // or the wrong number would be large until the wheel settles for the first time.
  const [chosen, setChosen] = useState(2);
  return (
    <Wheel
      data={Array.from({ length: 98 }, (_, index) => 13 + index)}
      itemHeight={100}
      height={230}
      firstItem={2}
      onSettle={setChosen}
      renderItem={({ item, index }) => (
        <View style={{ height: 100, justifyContent: 'center' }}>
          <Text
            style={{
              color: Theme.text(),
              fontWeight: 'bold',
              fontSize: index === chosen ? 60 : 44,
              opacity: index === chosen ? 1 : 0.4,
            }}
          >
            {item}
          </Text>
        </View>
      )}
    />
  );
}

/**
 * Both dropdowns share this array and differ by the entry that is chosen. A test opens the first
 * one by its text "ALL", so that label must stay on exactly one closed button.
 */
const options = [
  { label: 'ALL', value: 'all', itemColor: Colors.teal2 },
  { label: 'GAMES', value: 'games', itemColor: Colors.activityPurple },
  { label: 'SURVEYS', value: 'surveys', itemColor: Colors.activityBrown },
];

/**
 * The check boxes get an onChange that does nothing, and no new `checked` value comes back from
 * here. The test that presses one therefore relies on CheckBox keeping its own state. The empty
 * list calls its answer without data, which is the case of a request that returns nothing.
 */
const inputs: Shelf = {
  // The cast removes the `undefined` that strict index checks add to options[0]. It holds as long
  // as the array has at least two entries.
  dropdowns: () => (
    <View style={{ flexDirection: 'row', gap: 10 }}>
      <KRDropdown
        data={options}
        value={options[0] as (typeof options)[0]}
        width={180}
        borderRadius={3}
        testID="first"
      />
      <KRDropdown
        data={options}
        value={options[1] as (typeof options)[0]}
        width={180}
        borderRadius={3}
        testID="second"
      />
    </View>
  ),
  'check box': () => (
    <CheckBox
      label="I agree to the terms of use"
      not_checked_note="Required"
      onChange={() => {}}
      baseColor={Theme.text()}
    />
  ),
  'check box, checked': () => (
    <CheckBox
      label="I agree to the terms of use"
      checked
      onChange={() => {}}
      baseColor={Theme.text()}
    />
  ),
  search: () => <SearchBar placeholder="Find a gift card" />,
  'search, filled': () => <SearchBar value="Coffee" />,
  collapsible: () => <Folding />,
  'list, empty': () => <DataListView fetchData={(answer) => answer()} renderRow={() => null} />,
};

/**
 * Keeps the folded state outside Collapsible, so that the text below can switch it and change its
 * own wording. The sentence is repeated ten times to be higher than the 40 pixels that stay
 * visible when folded.
 */
function Folding() {
  const [isFolded, setIsFolded] = useState(true);
  return (
    <View style={{ padding: 15, backgroundColor: 'white', borderRadius: 10 }}>
      <Collapsible collapsed={isFolded} collapsedHeight={40}>
        <Text>{'Build a castle, defend it, and win. '.repeat(10)}</Text>
      </Collapsible>
      <Text onPress={() => setIsFolded(!isFolded)} style={Styles.text.title}>
        {isFolded ? 'SEE MORE' : 'LESS'}
      </Text>
    </View>
  );
}

/**
 * Wraps an action into an example that shows a button. The outer call happens when the module
 * loads, but `open` runs only on a press, so no modal appears by itself.
 */
const opens = (open: () => void) => () => <Button text="Open" onPress={open} />;
/**
 * Makes one choice for OptionsModal. The theme varies with the call, while buttonType stays
 * "blue".
 */
const option = (text: string, theme: string) => ({
  text,
  theme,
  buttonType: 'blue',
  // Choosing an option has no effect of its own, so what can be seen afterwards comes from the
  // modal.
  onPress: () => {},
});

/**
 * What these examples render at first is just a button, so showing the shelf does not test the
 * modals themselves: a test has to press "Open". Most go through Modals, while the two cards use
 * handles.rnModal directly. If that handle is not set, `?.` turns the press into nothing.
 */
const modals: Shelf = {
  alert: opens(() => Modals.alert('Your points are on their way.', 'Thank you')),
  confirm: opens(() => Modals.confirm('This prize costs 5,000 points.', 'Redeem it?')),
  fork: opens(() =>
    Modals.fork('Why did it fail?', 'Tell us what went wrong.', [
      { title: 'It did not open' },
      { title: 'It is another app' },
      { title: 'I changed my mind' },
    ]),
  ),
  'modal, then alerts': opens(() =>
    Modals.fork('Delete it?', 'It cannot be brought back.', [
      {
        title: 'Delete',
        // Runs when "Delete" is chosen and asks for three more modals at once, while a fourth
        // follows later. The test expects the alerts "First", "Second" and "Third" in this order,
        // and "Really?" after them.
        callback: () => {
          // Requested first, although it is answered last: the alerts have to appear above it.
          Modals.fork('Really?', '', [{ title: 'Yes' }]);
          Modals.alert('First');
          // "Third" is requested from the callback of "Second", so it also covers an alert that is
          // added while others are being worked through.
          Modals.confirm('Second', '', () => Modals.alert('Third'));
        },
      },
    ]),
  ),
  description: opens(() =>
    Modals.component(
      <DescriptionModal
        title="Daily goal"
        body="Reach 5,000 points in a day, five days in a row."
        icon="star"
        iconType="star"
        activityType="goal"
      />,
    ),
  ),
  app: opens(() =>
    Modals.component(
      <DescriptionModal
        title="Castle Builders"
        body="Play for 10 minutes to earn your points."
        icon="http://gallery.test/icon.png"
      />,
    ),
  ),
  options: opens(() =>
    Modals.component(
      <OptionsModal
        title="Track your apps?"
        subtitle="We look for apps that you already have, so that you earn with them too."
        disclaimer="You can change this at any time."
        options={[option('Allow', 'primary'), option('Not now', 'decline')]}
      />,
    ),
  ),
  'options, small': opens(() =>
    Modals.component(
      <OptionsModal
        isSmall
        title="App usage in progress"
        icon="http://gallery.test/icon.png"
        subtitle="You should be using Castle Builders until 3:15 PM."
        options={[option('Cancel', 'decline'), option('Resume', 'primary')]}
      />,
    ),
  ),
  panel: opens(() =>
    Modals.component(
      <View style={{ padding: 30 }}>
        <Text>{'A long story. '.repeat(200)}</Text>
      </View>,
    ),
  ),
  'short panel': opens(() =>
    Modals.component(
      <View style={{ padding: 30 }}>
        <Text>A short story.</Text>
      </View>,
    ),
  ),
  'alert card': opens(() =>
    handles.rnModal?.showModal(<Overlay type="alert" headline="Well done" text="You made it." />),
  ),
  'confirm card': opens(() =>
    handles.rnModal?.showModal(
      <Overlay type="confirm" headline="Sure?" text="It takes a while." />,
    ),
  ),
  confetti: () => <Confetti />,
};

/**
 * Starts the cannon by hand: autoStart is off, and the button calls start() through the ref. The
 * ref is null until the cannon is mounted. The layer covers the screen, so pointerEvents must be
 * "none", or it would catch the presses meant for the button. React Native's types don't know the
 * position "fixed", which exists on the web, hence the cast.
 */
function Confetti() {
  const cannon = useRef<ConfettiHandle>(null);
  return (
    <>
      <Button text="Open" onPress={() => cannon.current?.start()} />
      <View
        style={{
          position: 'fixed' as 'absolute',
          top: 0,
          left: 0,
          width: '100%',
          height: Dimensions.SCREEN_HEIGHT,
          pointerEvents: 'none',
        }}
      >
        <ConfettiCannon ref={cannon} autoStart={false} />
      </View>
    </>
  );
}

/**
 * The ids start at 0 and the labels at 1, so id 99 is the first row with three digits.
 */
const rows = Array.from({ length: 1000 }, (_, id) => ({ id }));

/**
 * fetchData answers at once and with the full thousand rows, so there is no loading phase and no
 * paging. What remains to be seen is how the list copes with many rows.
 */
const LongList = () => (
  <DataListView
    fetchData={(answer) => answer(rows)}
    renderRow={({ id }: { id: number }) => (
      <View style={styles.row}>
        <Avatar size={40} />
        <Text style={{ flex: 1, marginLeft: 15 }}>{`Row ${id + 1}`}</Text>
        <Button text="Open" buttonType="teal" size="small" style={{ width: 90, marginTop: 0 }} />
      </View>
    )}
  />
);

/**
 * The fixed height gives all rows the same size, whatever they contain, so row n begins at (n - 1)
 * * 72 within the rows.
 */
const styles = StyleSheet.create({
  row: { height: 72, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 15 },
});

/**
 * The text is the handle by which a test finds and drags the drawer, and its position is compared
 * in pixels.
 */
const Drawer = () => (
  <BottomDrawer containerHeight={290} offset={88} backgroundColor={Colors.lightNavy} shadow>
    <Text style={{ padding: 30, color: 'white' }}>Pull me up</Text>
  </BottomDrawer>
);

/** What takes a screen of its own. */
export const screens: Record<string, ComponentType> = {
  drawer: Drawer,
  list: LongList,
  'list in tabs': () => (
    <Tabber
      tabs={[
        { name: 'List', children: <LongList /> },
        {
          name: 'Page',
          // Receives the navigation from Tabber and leads back to the first tab, addressed as
          // "list" in lower case.
          children: ({ navigation }) => (
            <Button text="Back" onPress={() => navigation.navigate('list')} />
          ),
        },
      ]}
    />
  ),
};

/**
 * The property names are the shelf names that openGallery puts into the address. Unlike the
 * functions above, this object reads the constants while the module loads, so it must come after
 * them.
 */
export const shelves: Record<string, Shelf> = {
  text,
  buttons,
  raised,
  loading,
  progress,
  layout,
  paging,
  inputs,
  modals,
};
