import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { Theme } from '../../account/Theme';
import { useReducedMotion } from '../../lib/rendering/useReducedMotion';
import type { Transition } from '../../lib/routes';

// The presets define how screens move, but in browsers they move only if an animation is named too.
const animation = 'slide_from_bottom';

/** What all screens of a stack share. Those without a background of their own show the theme's. */
export const stackOptions = (): StackNavigationOptions => ({
  gestureEnabled: false,
  headerShown: false,
  cardStyle: { backgroundColor: Theme.background() },
});

const transitions: Record<Transition, StackNavigationOptions> = {
  none: { animation: 'none' },
  horizontal: { animation: 'slide_from_right' },
  vertical: { ...TransitionPresets.ModalSlideFromBottomIOS, animation },
  sheet: { ...TransitionPresets.ModalPresentationIOS, presentation: 'modal', animation },
  fade: { animation: 'fade_from_bottom' },
  scale: { animation: 'scale_from_center' },
};

/** Returns the stack options of a transition. Members who want less motion see no screen move. */
export function useTransitions() {
  const isReduced = useReducedMotion();
  return (transition: Transition): StackNavigationOptions => ({
    ...transitions[transition],
    ...(isReduced && transitions.none),
  });
}
