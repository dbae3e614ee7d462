import type { ParamListBase } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { Lib } from '../../lib/Lib';
import { useLive } from '../../lib/rendering/useLive';

type Props = StackScreenProps<ParamListBase> & {
  /** The name of the route, if it differs from the name of the screen. */
  name?: string;
};

/** Renders a route with its parameters as props. */
export function RouteScreen({ name, navigation, route }: Props) {
  useLive();
  return Lib.RouteRegistry.renderComponent({
    name: name ?? route.name,
    params: { ...route.params, navigation, route },
  });
}
