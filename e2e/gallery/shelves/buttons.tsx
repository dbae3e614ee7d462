/*
 * Two maps of labelled render functions, one for the flat `Button` and one for the raised
 * `AwesomeButton`. The first takes part of its entries from the keys of the button styles, so a
 * new style gets an entry without a change here. The second walks a handwritten list of themes,
 * which has to be extended by hand. The remaining entries each vary a few props, such as points,
 * icon, bubble or size.
 */
import { View } from 'react-native';
import { AwesomeButton } from '../../../src/ui/AwesomeButton';
import { Button } from '../../../src/ui/Button';
import { Styles } from '../../../src/ui/Styles';
import { Text } from '../../../src/ui/Text';
import type { Shelf } from '../Shelf';

/**
 * The anchored pattern drops keys that begin with 'disabled' or 'small' and keeps those that
 * merely contain the words: 'smallBlue' would go, 'blueSmall' would stay.
 */
const types = Object.keys(Styles.button).filter((type) => !/^(disabled|small)/.test(type));

/**
 * The generated entries are spread first, so a handwritten entry below replaces a style of the
 * same name, for example one called 'icon'.
 */
export const buttons: Shelf = {
  ...Object.fromEntries(
    types.map((type) => [
      type,
      () => (
        <View style={{ flexDirection: 'row', gap: 10 }}>
          <Button text={type} buttonType={type} style={{ flex: 1 }} />
          <Button text="disabled" buttonType={type} style={{ flex: 1 }} disabled />
        </View>
      ),
    ]),
  ),
  small: () => <Button text="Earn" lightText="in 3 days" buttonType="blue" size="small" />,
  icon: () => <Button text="Fist bump" icon="fontawesome|hand-rock-o" buttonType="blue" />,
  'own icon': () => <Button text="Favourite" icon="pika|star" buttonType="green" />,
  points: () => <Button text="Play a trivia game" points={1500} buttonType="teal" />,
  'points, max': () => (
    <Button
      text="Play every trivia game of this week and win"
      points={1500}
      max
      buttonType="teal"
    />
  ),
  'small, points': () => <Button text="Open" points={1500} size="small" buttonType="teal" />,
  bubble: () => <Button text="Enter now" bubble="FREE" buttonType="blue" />,
  // Selection is set as state on the mounted instance through the ref, so `Button` has to stay a
  // class component or expose `setState` in another way. React calls the ref with null on unmount,
  // hence the optional call. The state change re-renders the button and not its parent, so it does
  // not run this ref again.
  selected: () => <Button text="Selected" ref={(button) => button?.setState({ selected: true })} />,
  'right answer': () => (
    <Button text="Phoenix" buttonType="green" answerReveal answerCorrect style={{ height: 40 }} />
  ),
  'wrong answer': () => <Button text="Tucson" buttonType="red" answerReveal />,
};

/**
 * Splitting on runs of whitespace swallows the line breaks and indentation of the template. Keep
 * the first and last word tight against the backticks, or the list gains an empty name. Names must
 * also be unique, since they serve as keys.
 */
const themes = `primary secondary tertiary install initial_purchase app_usage goal purchase
  ad_supported app_battle_challenge install_challenge survey_challenge max completed placeholder
  decline lightGray gold red green blue pending`.split(/\s+/);

export const raised: Shelf = {
  themes: () => (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' }}>
      {themes.map((theme) => (
        <AwesomeButton key={theme} text={theme} theme={theme} style={{ width: 185, height: 50 }} />
      ))}
    </View>
  ),
  disabled: () => <AwesomeButton text="Disabled" disabled />,
  outlined: () => <AwesomeButton text="Select" outlined style={{ width: 185, height: 40 }} />,
  loading: () => <AwesomeButton text="Saving" loading theme="blue" />,
  points: () => <AwesomeButton text="Play now" points={1500} theme="blue" />,
  max: () => <AwesomeButton text="Play now" points={1500} max icon="ion|md-play" theme="blue" />,
  bubble: () => <AwesomeButton text="Answer" bubble="25-250" theme="green" />,
  light: () => (
    <AwesomeButton text="Buy" lightText="$50" theme="green" style={{ height: 45, width: 150 }} />
  ),
  'long text': () => (
    <AwesomeButton text="Use my points for this gift card and keep the rest for later" />
  ),
  'icon on white, pulled wide': () => (
    <AwesomeButton text="Buy something" icon="ion|md-cart" theme="initial_purchase" stretch />
  ),
  'very long text': () => (
    <AwesomeButton
      text="Use my points for this gift card, keep the rest for later, and tell me as soon as the next one is within reach of me"
      style={{ height: 45, width: 200 }}
    />
  ),
  // The label comes in as children here, with no `text` prop.
  content: () => (
    <AwesomeButton theme="red">
      <Text style={{ color: 'white' }}>Own content</Text>
    </AwesomeButton>
  ),
};
