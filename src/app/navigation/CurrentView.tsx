import { createStackNavigator } from '@react-navigation/stack';
import { memo, useEffect } from 'react';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { CurrentViewInit } from './CurrentViewInit';
import { Published } from './Published';
import { RouteScreen } from './RouteScreen';
import { screenLayout } from './screenLayout';
import { Toolbar } from './Toolbar';
import { stackOptions, useTransitions } from './transitions';

const Stack = createStackNavigator();

/**
 * The stack with a screen for every route, each with its own toolbar. It starts at the member's home. If
 * the home isn't known yet, or a link has to open above it, it starts at `CurrentViewInit`.
 */
export const CurrentView = memo(() => {
  const optionsOf = useTransitions();
  useEffect(Lib.LinkingHelper.followDeepLink, []);
  return (
    <Stack.Navigator
      initialRouteName={(!handles.deepLink && handles.homeRoute) || 'CurrentViewInit'}
      screenOptions={stackOptions}
      screenLayout={screenLayout}
      layout={({ state, navigation, children }) => (
        <Published as="navigation" navigation={navigation}>
          {state.routes.map((route, depth) => (
            <Toolbar
              key={route.key}
              navigation={navigation}
              route={route}
              depth={depth}
              isInFront={depth === state.index && route.name !== 'CurrentViewInit'}
            />
          ))}
          {children}
        </Published>
      )}
    >
      {Lib.RouteRegistry.names.map((name) => (
        <Stack.Screen
          key={name}
          name={name}
          component={RouteScreen}
          options={optionsOf(Lib.RouteRegistry.get(name)?.transition ?? 'horizontal')}
        />
      ))}
      <Stack.Screen
        name="CurrentViewInit"
        component={CurrentViewInit}
        options={{ ...optionsOf('none'), detachPreviousScreen: false }}
      />
    </Stack.Navigator>
  );
});
