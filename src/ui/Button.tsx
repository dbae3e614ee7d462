import { type Ref, useImperativeHandle, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../account/Colors';
import { ButtonBubble } from './ButtonBubble';
import { ButtonIcon, type ButtonIconSpec } from './ButtonIcon';
import { FontAwesome } from './icons/FontAwesome';
import { type ButtonStyles, buttonStyles, Styles } from './Styles';
import { Text } from './Text';

export interface ButtonProps {
  text?: string;
  /** A text after `text` in normal weight: "Earn" "in 3 days". */
  lightText?: string;
  /** A key of `Styles.button`. */
  buttonType?: string;
  disabled?: boolean;
  size?: 'small' | '';
  icon?: ButtonIconSpec;
  /** The points that a press can earn. `max` adds "UP TO". */
  points?: number;
  max?: boolean;
  /** A short text in gold: "FREE". */
  bubble?: string;
  bubbleStyle?: StyleProp<ViewStyle>;
  pointsTextStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  selectedStyle?: StyleProp<ViewStyle>;
  selectedTextStyle?: StyleProp<TextStyle>;
  textShadow?: boolean;
  /** The number of lines for the text. */
  lines?: number;
  /** Shows whether the answer on this button was right. */
  answerReveal?: boolean;
  answerCorrect?: boolean;
  onPress?: () => void;
  testID?: string;
  ref?: Ref<ButtonHandle>;
}

/** The properties that a screen can change through the button's handle. */
interface ButtonState {
  selected?: boolean;
  hidden?: boolean;
  style?: StyleProp<ViewStyle>;
}

export interface ButtonHandle {
  setState(change: ButtonState): void;
  toggleSelected(): void;
}

/** The flat button. `AwesomeButton` is the raised one. */
export function Button({
  text = '',
  lightText = '',
  buttonType = 'base',
  disabled = false,
  size = '',
  icon,
  points = 0,
  max = false,
  bubble = '',
  bubbleStyle,
  pointsTextStyle,
  style,
  textStyle,
  selectedStyle = { backgroundColor: Colors.shadow },
  selectedTextStyle = { color: 'white' },
  textShadow = true,
  lines = 1,
  answerReveal = false,
  answerCorrect = false,
  onPress,
  testID,
  ref,
}: ButtonProps) {
  const [state, setState] = useState<ButtonState>({});
  useImperativeHandle(
    ref,
    () => ({
      setState: (change) => setState((known) => ({ ...known, ...change })),
      toggleSelected: () => setState((known) => ({ ...known, selected: !known.selected })),
    }),
    [],
  );
  if (state.hidden) return <View />;

  const { base, small } = Styles.button;
  const typeStyles = buttonStyles(disabled ? disabledForm(buttonType) : buttonType);
  const isSmall = size === 'small';
  const hasShadow = textShadow && hasLightText(typeStyles) && !/base|prize/.test(buttonType);
  const labelStyle = [
    base.text,
    typeStyles?.text,
    hasShadow && styles.textShadow,
    isSmall && small.text,
    state.selected && selectedTextStyle,
    textStyle,
  ] as StyleProp<TextStyle>;
  const bubbleProps = {
    style: [isSmall && styles.smallBubble, bubbleStyle],
    textStyle: [isSmall && styles.smallBubbleText, pointsTextStyle],
  };

  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-selected={state.selected}
      activeOpacity={0.3}
      disabled={disabled}
      onPress={() => onPress?.()}
      testID={testID}
      style={[
        base.background as ViewStyle,
        typeStyles?.background,
        base.dropShadow,
        typeStyles?.dropShadow,
        style,
        state.style,
        isSmall && small.background,
        state.selected && selectedStyle,
        styles.body,
      ]}
    >
      <View style={styles.content}>
        {icon && <ButtonIcon spec={icon} />}
        {answerReveal ? (
          <Answer text={text} isCorrect={answerCorrect} style={labelStyle} />
        ) : (
          <>
            <Text style={[labelStyle, lines === 1 && styles.label]} numberOfLines={lines}>
              {text}
            </Text>
            {lightText !== '' && (
              <Text style={[labelStyle, styles.label, styles.lightText]} numberOfLines={1}>
                {lightText}
              </Text>
            )}
          </>
        )}
      </View>
      {points > 0 && (
        <ButtonBubble points={points} max={max} testID="Incentive Button Points" {...bubbleProps} />
      )}
      {bubble !== '' && <ButtonBubble text={bubble} {...bubbleProps} />}
    </TouchableOpacity>
  );
}

interface AnswerProps {
  text: string;
  isCorrect: boolean;
  style: StyleProp<TextStyle>;
}

function Answer({ text, isCorrect, style }: AnswerProps) {
  return (
    <View style={styles.answer}>
      <Text style={[style, styles.answerCaption]}>
        {isCorrect ? 'CORRECT ANSWER' : 'YOUR ANSWER'}
      </Text>
      <FontAwesome name={isCorrect ? 'check' : 'times'} size={15} color={Colors.offWhite} />
      <Text style={[style, styles.answerText]} numberOfLines={3}>
        {text}
      </Text>
    </View>
  );
}

/** Only light text gets a shadow, because it would blur dark text. */
const hasLightText = (typeStyles?: ButtonStyles) => typeStyles?.text?.color === Colors.offWhite;

/** Returns for example "disabledBlue" for "blue". Types without such a form look like `base` when disabled. */
const disabledForm = (type: string) => type && `disabled${type[0]?.toUpperCase()}${type.slice(1)}`;

const styles = StyleSheet.create({
  body: { flexDirection: 'row', overflow: 'hidden' },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
  },
  // A text of one line is cut off at its edges, so the shadow needs space there.
  label: {
    flexShrink: 1,
    // Otherwise, browsers would take that space from the letters of a narrow button.
    maxWidth: '200%',
    marginLeft: -3,
    paddingLeft: 3,
    marginBottom: -4,
    paddingBottom: 4,
  },
  lightText: { flexShrink: 0, marginLeft: 0, fontWeight: 'normal' },
  textShadow: {
    textShadowColor: 'rgba(0, 0, 0, 0.2)',
    textShadowOffset: { width: -1, height: 2 },
    textShadowRadius: 2,
  },
  smallBubble: {
    alignSelf: 'center',
    height: 24,
    minWidth: 0,
    marginRight: 6,
    borderRadius: 12,
  },
  smallBubbleText: { fontSize: 14, fontWeight: 'normal' },
  answer: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  answerCaption: { width: '40%', opacity: 0.7, fontSize: 12, textAlign: 'left' },
  answerText: { flex: 1, marginLeft: 2, textAlign: 'left' },
});
