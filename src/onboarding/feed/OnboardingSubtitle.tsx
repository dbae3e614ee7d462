import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/records/points';
import { Text } from '../../ui/Text';

/** The subtitle of a step. The server marks some of its words as bold, for example. */
export function OnboardingSubtitle({ text }: { text: string }) {
  if (!text) return null;
  return Lib.Feed.from('8.4') ? <MarkedWords text={text} /> : <MarkedMiddle text={text} />;
}

type TextFormat = 'bold' | 'bubble' | 'highlighted' | 'italic' | 'plain';

/** The marks and what they mean. When a word has several, the first one in this list counts. */
const formats: readonly [mark: string, TextFormat][] = [
  ['**', 'bold'],
  ['((', 'bubble'],
  ['))', 'bubble'],
  ['^', 'highlighted'],
  ['{{', 'italic'],
  ['}}', 'italic'],
];

/** Splits "**three_apps** for ((2500))" into words with their formats. "_" stands for a space within a mark. */
export function markedWords(text: string): { format: TextFormat; text: string }[] {
  return text.split(' ').map((word) => {
    const format = formats.find(([mark]) => word.includes(mark))?.[1] ?? 'plain';
    const plain = formats
      .reduce((rest, [mark]) => rest.replaceAll(mark, ''), word)
      .replaceAll('_', ' ');
    return { format, text: Number(plain) > 0 ? formatNumber(Number(plain)) : plain };
  });
}

const MarkedWords = ({ text }: { text: string }) => (
  <View style={styles.words}>
    {markedWords(text).map(({ format, text: word }, index) => (
      <View
        // biome-ignore lint/suspicious/noArrayIndexKey: words may repeat
        key={index}
        style={format === 'bubble' && [styles.chip, { backgroundColor: Colors.getGold() }]}
      >
        <Text
          style={[
            styles.text,
            styles[format],
            format === 'highlighted' && { color: Theme.gold(true) },
          ]}
        >
          {word}
        </Text>
      </View>
    ))}
  </View>
);

/** Renders the marks of older feeds: "Install ^three apps^ today". */
function MarkedMiddle({ text }: { text: string }) {
  const pieces = text.split('^').filter(Boolean);
  const [before, middle, after] = pieces;
  if (!before || pieces.length > 3) return <View style={styles.gap} />;
  return (
    <Text style={[styles.text, styles.line]}>
      {before}
      {middle && (
        <Text style={[styles.text, styles.highlighted, { color: Theme.gold(true) }]}>{middle}</Text>
      )}
      {after}
    </Text>
  );
}

const styles = StyleSheet.create({
  words: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
    marginVertical: 10,
    paddingHorizontal: 15,
  },
  line: { marginVertical: 10, paddingHorizontal: 15, textAlign: 'center' },
  gap: { height: 30 },
  text: { color: Colors.gray6, fontSize: 16, lineHeight: 26 },
  plain: {},
  bold: { color: Colors.gray, fontWeight: 'bold' },
  highlighted: { fontWeight: 'bold' },
  italic: { fontStyle: 'italic' },
  chip: { marginHorizontal: 2, paddingHorizontal: 10, borderRadius: 13 },
  bubble: { color: Colors.brown, fontWeight: 'bold' },
});
