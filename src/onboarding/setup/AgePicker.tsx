import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { withTimeout } from '../../lib/time/withTimeout';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import type { StepProps } from './finishStep';
import { SetupStep } from './SetupStep';
import { useBirthYear } from './useBirthYear';

const decades = [2000, 1990, 1980, 1970, 1960, 1950, 1940, 1930, 1920];
const yearsOf = (decade: number) => Array.from({ length: 10 }, (_, index) => decade + index);
const bonusTimeout = 3000;

/** The setup step that asks for the year of birth: first the decade, then the year. */
export function AgePicker(props: StepProps) {
  const [decade, setDecade] = useState<number>();
  const [pressed, setPressed] = useState<number>();
  const [hasChosen, setChosen] = useState(false);
  const { isSaving, saveYear } = useBirthYear(props, 1500);

  const isBusy = isSaving || pressed !== undefined;
  useFocusEffect(
    useCallback(() => {
      const { toolbar } = handles;
      if (decade === undefined) return;
      toolbar?.setOnBackButton(() => setDecade(undefined));
      return () => toolbar?.setOnBackButton();
    }, [decade]),
  );

  const chooseDecade = async (value: number) => {
    if (!hasChosen) Lib.Event.track('onboarding_decade_selected_complete');
    setChosen(true);
    const isAccepted = await withTimeout(
      Lib.SetupBonus.earn('onboarding_birth_decade_answered'),
      bonusTimeout,
    );
    // After a second refusal, the setup continues anyway. Otherwise, the member would be stuck.
    if (isAccepted !== false || hasChosen) setDecade(value);
  };
  const press = async (value: number) => {
    if (isBusy) return;
    setPressed(value);
    await (decade === undefined ? chooseDecade(value) : saveYear(String(value)));
    setPressed(undefined);
  };

  const current = pressed ?? Number(Lib.Member.current.birth_year);
  const color = Theme.contrastColor();
  return (
    <SetupStep title={decade === undefined ? 'YOUR DECADE' : 'YOUR BIRTH YEAR'} testID="AgePicker">
      <View style={styles.grid}>
        {(decade === undefined ? decades : yearsOf(decade)).map((value) => (
          <Pressable
            key={value}
            role="button"
            onPress={() => press(value)}
            style={(state) => [
              styles.tile,
              (state.pressed || value === current) && { backgroundColor: color },
            ]}
          >
            <Text style={[styles.text, value === current && { color: Colors.textOn(color) }]}>
              {decade === undefined ? `${value}'s` : value}
            </Text>
          </Pressable>
        ))}
      </View>
    </SetupStep>
  );
}

const side = Dimensions.SCREEN_WIDTH / 4.5;
const gap = side / 4;

const styles = StyleSheet.create({
  grid: {
    width: 3 * side + 2 * gap,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap,
    marginTop: 20,
  },
  tile: {
    width: side,
    height: side,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    borderRadius: 10,
  },
  text: { color: Colors.gray, fontSize: 20, fontWeight: 'bold' },
});
