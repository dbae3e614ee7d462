import { memo, useCallback, useEffect, useRef, useState } from 'react';
import { Pressable, type ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import type { SnapHandle } from '../../ui/SnapScroll';
import { Text } from '../../ui/Text';
import { Wheel } from '../../ui/Wheel';
import { FadeIn } from './FadeIn';
import type { StepProps } from './finishStep';
import { SetupStep } from './SetupStep';
import { useBirthYear } from './useBirthYear';

const youngest = 13;
const ages = Array.from({ length: 98 }, (_, index) => youngest + index);
/** The wheel turns to this age by itself, because most members are not far from it. */
const usualAge = 35;
const itemHeight = 100;
const wheelHeight = Dimensions.SCREEN_SIZE === 'small' ? 230 : 320;

/** The setup step that asks for the member's age, on a wheel. */
export function AgePickerV2(props: StepProps) {
  const [age, setAge] = useState<number>();
  const body = useRef<ScrollView>(null);
  const wheel = useRef<SnapHandle>(null);
  const { isSaving, saveYear } = useBirthYear(props, 1200);

  const hasChosen = age !== undefined;
  useEffect(() => {
    if (hasChosen) return;
    const timer = setTimeout(() => wheel.current?.scrollTo(usualAge - youngest), 750);
    return () => clearTimeout(timer);
  }, [hasChosen]);

  const press = useCallback((pressed: number) => {
    setAge(pressed);
    wheel.current?.scrollTo(pressed - youngest);
    setTimeout(() => body.current?.scrollToEnd(), 100);
  }, []);
  const next = () => {
    if (hasChosen) saveYear(new Date().getFullYear() - age);
  };

  const band = {
    backgroundColor: Colors.transformByLuminence(Theme.background(), -0.5),
    // On a white page the ages are dark until one is chosen, and must be readable on the band.
    opacity: Theme.isDefault() ? 0.5 : hasChosen ? 1 : 0.3,
  };
  return (
    <SetupStep ref={body} title="YOUR AGE" testID="AgePickerV2">
      <View style={styles.wheel}>
        <View style={[styles.band, band]} />
        <Wheel
          ref={wheel}
          testID="Ages"
          data={ages}
          itemHeight={itemHeight}
          height={wheelHeight}
          firstItem={2}
          onSettle={(index) => setAge(ages[index])}
          renderItem={({ item }) => (
            <AgeItem age={item} isSelected={item === age} onPress={press} />
          )}
        />
      </View>
      <FadeIn isShown={hasChosen}>
        <AwesomeButton
          text={isSaving ? 'Saving' : 'Next'}
          loading={isSaving}
          disabled={isSaving || !hasChosen}
          onPress={next}
        />
      </FadeIn>
    </SetupStep>
  );
}

interface AgeItemProps {
  age: number;
  isSelected: boolean;
  onPress: (age: number) => void;
}

const AgeItem = memo(function AgeItem({ age, isSelected, onPress }: AgeItemProps) {
  const ageStyle = isSelected ? styles.selectedAge : [styles.age, { color: Theme.text() }];
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      onPress={() => onPress(age)}
      style={styles.item}
    >
      <Text style={[styles.bold, ageStyle]}>{age}</Text>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  wheel: { height: wheelHeight, marginVertical: 10 },
  band: {
    position: 'absolute',
    top: (wheelHeight - itemHeight) / 2,
    alignSelf: 'center',
    width: 180,
    height: itemHeight,
    borderRadius: 15,
  },
  item: { width: 220, height: itemHeight, alignItems: 'center', justifyContent: 'center' },
  bold: { fontWeight: 'bold' },
  age: { fontSize: 44, opacity: 0.4 },
  selectedAge: { color: Colors.offWhite, fontSize: 60 },
});
