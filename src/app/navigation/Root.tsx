import { createStackNavigator } from '@react-navigation/stack';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { Transition } from '../../lib/routes';
import { type RootScreen, RouteSelector } from '../../onboarding/setup/RouteSelector';
import { replayClass } from '../../platform/sessionReplay';
import { getOperations } from '../state/selectors';
import { NavigatorView } from './NavigatorView';
import { Published } from './Published';
import type { RouteName } from './RouteRegistry';
import { RouteScreen } from './RouteScreen';
import { transitions } from './transitions';

const Stack = createStackNavigator();

/** The screens before and beside the main app, each with the route that draws it. */
const screens: [RootScreen, RouteName, Transition][] = [
  ['TeamPicker', 'team_picker', 'none'],
  ['GenderPicker', 'gender_picker', 'horizontal'],
  ['AgePicker', 'age_picker', 'horizontal'],
  ['PushPermissionsSetup', 'push_permissions_setup', 'horizontal'],
  ['GiftCardPicker', 'gift_card_picker', 'horizontal'],
  ['RecruitSetup', 'recruit_setup', 'horizontal'],
  ['InMarketSetup', 'inmarket_setup', 'horizontal'],
  ['MemberDisabled', 'memberDisabled', 'none'],
  ['TechnicalDifficulties', 'technical_difficulties', 'none'],
  ['RootPoints', 'points', 'vertical'],
  ['DevTools', 'devTools', 'sheet'],
  ['RecruitDevTools', 'recruit_dev_tools', 'horizontal'],
  ['StepCompletion', 'step_completion', 'fade'],
];

/** The outermost stack. It opens at the step of the setup that is due, or at the main app. */
export function Root() {
  const { status } = useSelector(getOperations);
  const first = status === 'down' ? 'TechnicalDifficulties' : RouteSelector.next();

  return (
    <View style={styles.screen} {...replayClass('fs-unmask')}>
      <Stack.Navigator
        initialRouteName={first}
        screenOptions={{ headerShown: false, gestureEnabled: false }}
        layout={({ navigation, children }) => (
          <Published as="rootNavigation" navigation={navigation}>
            {children}
          </Published>
        )}
      >
        <Stack.Screen
          name="Navigator"
          component={NavigatorView}
          initialParams={{ fromRoot: true }}
          options={transitions.none}
        />
        {screens.map(([name, route, transition]) => (
          <Stack.Screen
            key={name}
            name={name}
            initialParams={{ fromRoot: true }}
            options={transitions[transition]}
          >
            {(props) => <RouteScreen {...props} name={route} />}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
