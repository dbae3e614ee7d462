import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { Theme } from '../../account/Theme';
import type { Transition } from '../../lib/routes';

// Without this name a browser would not move them; how they move, the presets say.
const animation = 'slide_from_bottom';

/** What all screens of a stack share. A screen that draws no ground stands on the theme's. */
export const stackOptions = (): StackNavigationOptions => ({
  gestureEnabled: false,
  headerShown: false,
  cardStyle: { backgroundColor: Theme.background() },
});

/** How each transition is done by the stacks. */
export const transitions: Record<Transition, StackNavigationOptions> = {
  none: { animation: 'none' },
  horizontal: { animation: 'slide_from_right' },
  vertical: { ...TransitionPresets.ModalSlideFromBottomIOS, animation },
  sheet: { ...TransitionPresets.ModalPresentationIOS, presentation: 'modal', animation },
  fade: { animation: 'fade_from_bottom' },
  scale: { animation: 'scale_from_center' },
};
