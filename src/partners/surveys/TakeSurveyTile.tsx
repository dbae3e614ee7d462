import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Button } from '../../ui/Button';
import { Dimensions } from '../../ui/Dimensions';
import { useSurveyPartners } from './useSurveyPartners';

interface Props {
  /** The points are the most that one can get. */
  max?: boolean;
  /** Of flat buttons. */
  buttonType?: string;
}

/** One button for each partner with surveys. */
export function TakeSurveyTile({ max = false, buttonType = 'blue' }: Props) {
  const { data: partners = [] } = useSurveyPartners();
  return (
    <View style={styles.list}>
      {partners.map(({ name, value }) => {
        const shared = {
          text: name,
          points: 10_000,
          max,
          style: styles.button,
          onPress() {
            Lib.Event.track('survey_started', { type: value });
            Lib.Survey.show(value);
          },
        };
        return Lib.Feed.shouldDisplay3dButton() ? (
          <AwesomeButton key={value} {...shared} />
        ) : (
          <Button key={value} {...shared} buttonType={buttonType} />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { alignItems: 'center' },
  button: { width: Dimensions.SCREEN_WIDTH - 80 },
});
