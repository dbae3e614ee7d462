import { Pressable } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { SVG } from '../../ui/icons/SVG';

export const ToolbarMenuIcon = () => (
  <Pressable
    testID="Toolbar Menu Item"
    role="button"
    aria-label="Menu"
    hitSlop={8}
    onPress={() => Lib.Router.goto('more')}
  >
    <SVG name="hamburger_menu" fills={Colors.offWhite} size={35} />
  </Pressable>
);
