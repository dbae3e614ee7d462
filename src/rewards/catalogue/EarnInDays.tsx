import { StyleSheet } from 'react-native';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { Card } from './Card';

const paragraphs = [
  'Keep your push notifications on to get daily bonus opportunities.',
  'Get a daily bonus by reaching 5k points every day. This bonus grows each consecutive day of use.',
  'If you take advantage of daily opportunities and use the app around 30 minutes each day, you should be able to redeem rewards in the amount of days shown in the green bubbles.',
];

/** Explains the number of days on the badges of prizes. */
export const EarnInDays = () => (
  <Page>
    <Card style={styles.card}>
      <Text role="heading" style={styles.title}>
        Earn in Days
      </Text>
      {paragraphs.map((text) => (
        <Text key={text} style={styles.text}>
          {text}
        </Text>
      ))}
    </Card>
  </Page>
);

const styles = StyleSheet.create({
  card: { padding: 20, rowGap: 15 },
  title: { color: 'black', fontSize: 20, fontWeight: 'bold' },
  text: { fontSize: 15, lineHeight: 20 },
});
