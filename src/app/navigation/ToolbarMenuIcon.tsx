import { Pressable } from 'react-native';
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
    <SVG name="hamburger_menu" fills={Lib.Colors.offWhite} size={35} />
  </Pressable>
);
