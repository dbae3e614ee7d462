import { createStackNavigator } from '@react-navigation/stack';
import { memo } from 'react';
import { CurrentViewInit } from './CurrentViewInit';
import { Published } from './Published';
import { RouteRegistry } from './RouteRegistry';
import { RouteScreen } from './RouteScreen';
import { Toolbar, toolbarHeight } from './Toolbar';
import { transitions } from './transitions';

const Stack = createStackNavigator();

/** The stack with a screen for every route, one toolbar above them all. */
export const CurrentView = memo(() => (
  <Stack.Navigator
    initialRouteName="CurrentViewInit"
    screenOptions={{
      gestureEnabled: false,
      headerMode: 'float',
      headerStyle: { height: toolbarHeight },
      header: ({ navigation, route, back }) => (
        <Toolbar navigation={navigation} route={route} hasPrevious={Boolean(back)} />
      ),
    }}
    layout={({ navigation, children }) => (
      <Published as="navigation" navigation={navigation}>
        {children}
      </Published>
    )}
  >
    {RouteRegistry.names.map((name) => (
      <Stack.Screen
        key={name}
        name={name}
        component={RouteScreen}
        options={transitions[RouteRegistry.get(name)?.transition ?? 'horizontal']}
      />
    ))}
    <Stack.Screen
      name="CurrentViewInit"
      component={CurrentViewInit}
      options={{ headerShown: false, ...transitions.none }}
    />
  </Stack.Navigator>
));
