import type { ParamListBase } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { Lib } from '../../lib/Lib';
import { useLive } from '../../lib/rendering/useLive';

/** The setup step that asks for the age. Its version depends on the member's feed. */
export function AgePickerSelector({ navigation, route }: StackScreenProps<ParamListBase>) {
  useLive();
  const name = Lib.Feed.agePickerVersion() === 2 ? 'age_picker_v2' : 'age_picker';
  return Lib.Router.renderRoute({ name, params: { ...route.params, navigation, route } });
}
