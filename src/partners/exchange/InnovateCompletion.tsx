import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/records/points';
import { Celebration } from '../../onboarding/setup/Celebration';
import { TwoTones } from '../../onboarding/setup/TwoTones';
import { Loader } from '../../ui/Loader';
import { Text } from '../../ui/Text';

interface Props {
  /** True for a preview from the developer tools, which pays nothing. */
  fromMenu?: boolean;
}

/** The screen to which a finished survey of the exchange leads back. */
export function InnovateCompletion({ fromMenu }: Props) {
  const [isDone] = useState(Lib.SurveyExchange.isOpened);
  const isPreview = fromMenu === true;
  useEffect(() => {
    if (isPreview) return;
    if (isDone) Lib.SurveyExchange.pay();
    else Lib.Router.goHome();
  }, [isDone, isPreview]);

  if (!isDone && !isPreview) return <Loader />;
  const gold = { color: Theme.gold() };
  return (
    <Celebration callToAction="Go Home" onPress={Lib.Router.goHome}>
      <TwoTones first="SURVEY" second="COMPLETE!" />
      <Text style={[styles.text, { color: Theme.text() }]}>
        You just earned
        <Text style={[styles.points, gold]}>
          {' '}
          {formatNumber(Lib.SurveyExchange.reward)} points!
        </Text>
        {'\nIf your responses really shine, we may award you up to\n'}
        <Text style={[styles.points, gold]}>5,000 bonus points!</Text>
      </Text>
      <Text style={[styles.note, { color: Theme.text('disclaimer') }]}>
        * Survey points may take up to 2 days to reflect in app
      </Text>
    </Celebration>
  );
}

const styles = StyleSheet.create({
  text: { marginTop: 10, marginHorizontal: 20, fontSize: 18, lineHeight: 26, textAlign: 'center' },
  points: { fontSize: 18, fontWeight: 'bold' },
  note: { marginTop: 15, fontSize: 11 },
});
