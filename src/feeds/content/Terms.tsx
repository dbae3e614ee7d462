import { ScrollView, StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { useTerms } from '../../rewards/useTerms';
import { Text } from '../../ui/Text';
import { LoadingPage } from './LoadingPage';

/** The terms of use, which the member accepts with the first order. */
export function Terms() {
  const loaded = useTerms();
  const terms = loaded.data;
  if (!terms) {
    return <LoadingPage page={loaded} what="This page" skeleton={<Text>Loading...</Text>} />;
  }
  const { major_version, minor_version, updated_at, body = '' } = terms;
  const version = `Version ${major_version}.${minor_version}`;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text style={styles.version}>
        {updated_at ? `${version} last updated ${TimeHelper.date(new Date(updated_at))}` : version}
      </Text>
      {body.split('\n').map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lines have no id
        <Text key={index} style={line.length > longestHeading ? styles.paragraph : styles.heading}>
          {line.length > 2 ? line : ' '}
        </Text>
      ))}
    </ScrollView>
  );
}

const longestHeading = 40;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.offWhite },
  content: { paddingTop: 20, paddingHorizontal: 20, paddingBottom: 40 },
  version: { marginBottom: 10, color: Colors.gray6, fontSize: 12, lineHeight: 20 },
  heading: { marginTop: 8, fontSize: 14, lineHeight: 20, fontWeight: 'bold' },
  paragraph: { marginTop: 4, fontSize: 12, lineHeight: 18 },
});
