import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { store } from '../src/app/state/store';
import { Live } from '../src/lib/rendering/useLive';

const Tab = createBottomTabNavigator();

/** Renders a tile or a screen as the app does: in the foreground, with the application state. */
export async function showScreen(content: ReactElement) {
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Tab.Navigator screenOptions={{ headerShown: false }} tabBar={() => null}>
          <Tab.Screen name="test">{() => <Live>{content}</Live>}</Tab.Screen>
        </Tab.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(async () => {});
}
