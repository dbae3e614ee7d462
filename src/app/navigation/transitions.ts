import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import type { Transition } from '../../lib/routes';

/** How each transition is done by the stacks. */
export const transitions: Record<Transition, StackNavigationOptions> = {
  none: { animation: 'none' },
  horizontal: { animation: 'slide_from_right' },
  vertical: { animation: 'slide_from_bottom' },
  sheet: { ...TransitionPresets.ModalPresentationIOS, presentation: 'modal' },
  fade: { animation: 'fade_from_bottom' },
  scale: { animation: 'scale_from_center' },
};
