import type { ParamListBase, RouteProp } from '@react-navigation/native';
import { memo } from 'react';
import { Pressable } from 'react-native';
import type { Navigator } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import type { RootScreen } from '../../onboarding/setup/RouteSelector';
import { Ion } from '../../ui/icons/Ion';

interface Props {
  navigation: Pick<Navigator, 'navigate'>;
  route?: RouteProp<ParamListBase>;
  isSetup: boolean;
  visible?: boolean;
  backRoute: RootScreen | '';
  onPress?: () => void;
}

declare module '../../lib/Trigger' {
  interface Events {
    'Navigator.back': undefined;
  }
}

/** The way back: through the steps of the setup, or through the screens of the main app. */
export const ToolbarBackIcon = memo(function ToolbarBackIcon(props: Props) {
  const { navigation, route, isSetup, visible = true, backRoute, onPress } = props;
  const name = route?.name;
  const isFirstStep =
    name === 'TeamPicker' || (name === 'GenderPicker' && !Lib.Program.isUniversal());
  if (!visible || isFirstStep) return null;

  const goBack = () => {
    if (isSetup && onPress) onPress();
    else if (isSetup && backRoute) navigation.navigate(backRoute, undefined, { pop: true });
    else if (name === 'step_completion' || Lib.Router.getNavStack().length <= 1) {
      Lib.Router.goHome();
    } else {
      Lib.Trigger.fire('Navigator.back');
      Lib.Router.back();
    }
  };

  return (
    <Pressable
      testID="Toolbar Back Button"
      role="button"
      aria-label="Back"
      hitSlop={10}
      onPress={goBack}
    >
      <Ion
        testID="GenderPicker Back Arrow"
        name="md-arrow-back"
        size={30}
        color={Lib.Colors.offWhite}
      />
    </Pressable>
  );
});
