import type { ParamListBase } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { createElement } from 'react';
import { View } from 'react-native';
import { RouteRegistry } from './RouteRegistry';

type Props = StackScreenProps<ParamListBase> & {
  /** The route that draws the screen, when it has another name than the screen itself. */
  name?: string;
};

/** Draws a route with its parameters as props. A route that is not open to the member stays empty. */
export function RouteScreen({ name, navigation, route }: Props) {
  const drawn = name ?? route.name;
  const component = RouteRegistry.getComponent(drawn);
  const params = route.params as Record<string, unknown> | undefined;
  if (!component || !RouteRegistry.isOpen(drawn, params)) return <View />;
  return createElement(component, { ...params, navigation, route });
}
