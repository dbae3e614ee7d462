import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { ListStatus } from '../../ui/List';
import { Loader } from '../../ui/Loader';
import { onPage } from '../../ui/onPage';
import { RoomHeader } from '../../ui/RoomHeader';
import { Text } from '../../ui/Text';
import { noSurveysText, useSurveyPartners } from './useSurveyPartners';

interface Props {
  /** The message in which this component is embedded. */
  message?: object;
}

/** Lists the providers whose surveys the member can take. */
function SurveyChoice({ message }: Props) {
  const partners = useSurveyPartners();
  // Messages have a white background and their own title.
  const color = message ? Colors.gray : Theme.text('sub');
  const line = (text: string) => <Text style={[styles.text, { color }]}>{text}</Text>;
  return (
    <View style={styles.container} testID="SurveyHome">
      {!message && <RoomHeader title="TAKE SURVEYS" />}
      {partners.data?.length ? (
        <>
          {line('Choose a survey:')}
          <Lib.TakeSurveyTile max />
        </>
      ) : (
        <ListStatus
          list={partners}
          what="The list of surveys"
          textColor={color}
          empty={line(noSurveysText)}
          skeleton={
            <>
              {line('Choose a survey:')}
              <Loader style={styles.loader} />
            </>
          }
        />
      )}
    </View>
  );
}

export const SurveyHome = onPage(SurveyChoice);

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  text: { margin: 20, fontSize: 18, lineHeight: 24, fontWeight: 'bold', textAlign: 'center' },
  loader: { height: 70, backgroundColor: 'transparent' },
});
