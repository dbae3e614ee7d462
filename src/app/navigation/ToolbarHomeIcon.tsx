import { Pressable } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { RERiri } from '../../ui/icons/RERiri';

declare module '../../lib/Trigger' {
  interface Events {
    'Navigator.home': undefined;
  }
}

const goHome = () => {
  Trigger.fire('Navigator.home');
  Lib.Router.goHome();
};

export const ToolbarHomeIcon = () => (
  <Pressable
    testID="Toolbar Home Button"
    role="button"
    aria-label="Home"
    hitSlop={8}
    onPress={goHome}
  >
    <RERiri name="home" size={25} color="#fff" />
  </Pressable>
);
