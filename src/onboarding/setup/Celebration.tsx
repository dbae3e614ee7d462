import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { ConfettiCannon } from '../../ui/ConfettiCannon';
import { Dimensions } from '../../ui/Dimensions';
import { SVG } from '../../ui/icons/SVG';
import { Page } from '../../ui/Page';
import { FadeIn } from './FadeIn';
import { usePassed } from './usePassed';

interface Props {
  /** The text of the celebration. */
  children: ReactNode;
  callToAction: string;
  onPress: () => void;
}

/** Shows a star and confetti. The button appears a moment later. */
export function Celebration({ children, callToAction, onPress }: Props) {
  const isReady = usePassed(1000);
  return (
    <View style={styles.screen}>
      <Page>
        <SVG name="star" size={140} shadow shadowElevation={7} style={styles.star} />
        {children}
        <View style={styles.button}>
          <FadeIn isShown={isReady}>
            <AwesomeButton text={callToAction} onPress={onPress} />
          </FadeIn>
        </View>
      </Page>
      <ConfettiCannon />
    </View>
  );
}

const { SCREEN_HEIGHT, SCREEN_SIZE } = Dimensions;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  star: { marginTop: SCREEN_HEIGHT / (SCREEN_SIZE === 'small' ? 12 : 8), marginBottom: 30 },
  button: { marginTop: 20 },
});
