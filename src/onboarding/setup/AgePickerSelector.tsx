import type { Navigator } from '../../lib/handles';
import { Lib } from '../../lib/Lib';

interface Props {
  navigation: Navigator;
  fromRoot?: boolean;
}

/** The age step of the setup, in the version that the member's feed has. */
export function AgePickerSelector(props: Props) {
  const name = Lib.Feed.agePickerVersion() === 2 ? 'age_picker_v2' : 'age_picker';
  return Lib.Router.renderRoute({ name, params: { ...props } });
}
