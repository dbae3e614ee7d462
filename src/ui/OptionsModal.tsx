import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import type { ReplayClass } from '../platform/sessionReplay';
import { AwesomeButton } from './AwesomeButton';
import { Button } from './Button';
import { Dimensions } from './Dimensions';
import { ModalCard, ModalCardPicture, ModalCardText } from './ModalCard';
import { Text } from './Text';

interface ModalOption {
  text: string;
  /** The type of a flat button. */
  buttonType?: string;
  /** The theme of a raised button, which some feeds use. */
  theme?: string;
  onPress: () => void;
  /** Keeps the modal open, because the option opens the next one in it. */
  skipClose?: boolean;
}

interface Props {
  title: string;
  subtitle?: string;
  /** The address of a picture. */
  icon?: string;
  /** With "card", the picture is as wide as a gift card. */
  iconType?: string;
  disclaimer?: string;
  options: readonly ModalOption[];
  /** Puts the buttons side by side. */
  isSmall?: boolean;
  /** The analytics event that is tracked when the card opens. */
  eventName?: string;
  /** Called when an option closes the card, but not by the close button. */
  onClose?: () => void;
  testID?: string;
  /** "fs-mask" hides the card from recordings of the screen. */
  fsClass?: ReplayClass;
}

/** A card with a question and any number of buttons. */
export function OptionsModal({
  title,
  subtitle = '',
  icon = '',
  iconType = 'icon',
  disclaimer = '',
  options,
  isSmall = false,
  eventName = '',
  onClose,
  testID = 'OptionsModal',
  fsClass = 'fs-unmask',
}: Props) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: tracked once per opening
  useEffect(() => {
    if (eventName) Lib.Event.track(eventName);
  }, []);

  const press = ({ onPress, skipClose }: ModalOption) => {
    onPress();
    if (skipClose || !handles.rnModal) return;
    onClose?.();
    handles.rnModal.closeModal();
  };
  const width = isSmall ? Dimensions.SCREEN_WIDTH / 3 : Dimensions.SCREEN_WIDTH - 80;
  const isRaised = Lib.Feed.shouldDisplay3dButton();

  return (
    <ModalCard closeTestID="Close OptionsModal Button" testID={testID} fsClass={fsClass}>
      {icon !== '' && (
        <ModalCardPicture
          address={icon}
          width={iconType === 'card' ? 100 : 80}
          height={iconType === 'card' ? 60 : 80}
        />
      )}
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <ModalCardText style={styles.subtitle}>{subtitle}</ModalCardText>
      <View style={[styles.options, isSmall && styles.row]}>
        {options.map((option, index) => {
          const identity = `OptionsModal: #${index}`;
          return isRaised ? (
            <AwesomeButton
              key={identity}
              testID={identity}
              text={option.text}
              theme={option.theme}
              style={{ width, height: 45 }}
              containerStyle={styles.raised}
              onPress={() => press(option)}
            />
          ) : (
            <Button
              key={identity}
              testID={identity}
              text={option.text}
              buttonType={option.buttonType}
              style={[styles.flat, { width }]}
              onPress={() => press(option)}
            />
          );
        })}
      </View>
      {disclaimer !== '' && <Text style={styles.disclaimer}>{disclaimer}</Text>}
    </ModalCard>
  );
}

const styles = StyleSheet.create({
  title: {
    marginTop: 20,
    marginHorizontal: 20,
    color: Colors.textBlue,
    fontSize: 24,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  subtitle: { width: Dimensions.SCREEN_WIDTH - 60, marginTop: 10, paddingHorizontal: 10 },
  options: { marginBottom: 20 },
  row: { flexDirection: 'row', justifyContent: 'center' },
  raised: { marginTop: 20, marginBottom: 0, marginHorizontal: 5 },
  flat: {
    height: 45,
    marginHorizontal: 5,
    shadowColor: Colors.shadow,
    shadowOffset: { width: 2, height: 2 },
    shadowOpacity: 0.5,
    shadowRadius: 2,
    elevation: 2,
  },
  // The card is white in all themes.
  disclaimer: { marginBottom: 20, color: Colors.gray6, fontSize: 12, textAlign: 'center' },
});
