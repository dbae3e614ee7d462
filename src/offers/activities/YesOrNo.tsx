import { StyleSheet, View } from 'react-native';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';

interface Props {
  /** A yes is being sent to the server. */
  isBusy: boolean;
  onYes: () => void;
  onNo: () => void;
}

/** The buttons to answer whether a goal was reached. */
export const YesOrNo = ({ isBusy, onYes, onNo }: Props) => (
  <View style={styles.answers}>
    <AwesomeButton
      text="YES"
      style={styles.answer}
      loading={isBusy}
      disabled={isBusy}
      onPress={onYes}
    />
    <AwesomeButton
      text="NO"
      theme="decline"
      style={styles.answer}
      disabled={isBusy}
      onPress={onNo}
    />
  </View>
);

const styles = StyleSheet.create({
  answers: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-evenly' },
  answer: { width: Dimensions.SCREEN_WIDTH / 3, height: 45 },
});
