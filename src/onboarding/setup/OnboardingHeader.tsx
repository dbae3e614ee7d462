/*
 * Draws a small caption above the title of a step and splits the title into two Text elements, so
 * that each part can have its own colour. Colours and shadow are read at render, while the font
 * size is fixed when the module loads.
 */
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';

const softShadow = {
  textShadowColor: 'rgba(0, 0, 0, 0.2)',
  textShadowOffset: { width: -1, height: 3 },
  textShadowRadius: 2,
};

/** The title of a setup step. The first word has the text colour, the next two the contrast colour. */
export function OnboardingHeader({ title }: { title: string }) {
  const { Program } = Lib;
  const shadow = Program.is('my-lustre-perks') ? softShadow : Theme.textShadow();
  // "WELL, HELLO!" gives "WELL," and ["HELLO!"]. A fourth word is not drawn, but the aria-label
  // still has the whole title. A title of one word leaves others empty, and the second Text is
  // left out.
  const [first, ...others] = title.split(' ').slice(0, 3);

  return (
    <View>
      <Text style={[styles.caption, { color: Theme.text('sub') }]}>GETTING SET UP</Text>
      <View style={styles.row} role="heading" aria-label={title}>
        <Text style={[styles.word, shadow, { color: Theme.text() }]}>{first}</Text>
        {others.length > 0 && (
          <Text style={[styles.word, shadow, { color: Theme.contrastColor() }]}>
            {others.join(' ')}
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * A width of exactly 375 counts as wide and gets size 40, while 374 gets 36.
 */
const isNarrow = Dimensions.SCREEN_WIDTH < 375;

const styles = StyleSheet.create({
  caption: { marginTop: 25, fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    marginTop: 15,
    marginBottom: 10,
  },
  // With this size, "YOUR BIRTH YEAR" just fits.
  word: { fontSize: isNarrow ? 36 : 40, fontWeight: 'bold', marginHorizontal: 5 },
});
