import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import type { Transition } from '../../lib/routes';

// Without this name a browser would not move them; how they move, the presets say.
const animation = 'slide_from_bottom';

/** How each transition is done by the stacks. */
export const transitions: Record<Transition, StackNavigationOptions> = {
  none: { animation: 'none' },
  horizontal: { animation: 'slide_from_right' },
  vertical: { ...TransitionPresets.ModalSlideFromBottomIOS, animation },
  sheet: { ...TransitionPresets.ModalPresentationIOS, presentation: 'modal', animation },
  fade: { animation: 'fade_from_bottom' },
  scale: { animation: 'scale_from_center' },
};
