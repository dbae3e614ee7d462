import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Button } from '../../ui/Button';
import { Dimensions } from '../../ui/Dimensions';
import { useSurveyPartners } from './useSurveyPartners';

interface Props {
  /** Marks the points on the buttons as a maximum ("UP TO"). */
  max?: boolean;
  /** The colour of flat buttons. */
  buttonType?: string;
}

/** Shows one button for each provider with surveys. */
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
