import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { createStackNavigator, type StackScreenProps } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { Transition } from '../../lib/routes';
import { AgePickerSelector } from '../../onboarding/setup/AgePickerSelector';
import { remountOnly } from '../../onboarding/setup/finishStep';
import type { RootScreen } from '../../onboarding/setup/RouteSelector';
import { replayClass } from '../../platform/sessionReplay';
import { getOperations } from '../state/selectors';
import { NavigatorView } from './NavigatorView';
import { Published } from './Published';
import type { RouteName } from './RouteRegistry';
import { RouteScreen } from './RouteScreen';
import { WholeScreen } from './screenLayout';
import { Toolbar, toolbarHeight } from './Toolbar';
import { stackOptions, useTransitions } from './transitions';

interface Screen {
  component: ComponentType<StackScreenProps<ParamListBase>>;
  transition: Transition;
  /** Returns the screen that the toolbar's back arrow opens. Screens without this function have no toolbar. */
  back?: () => RootScreen | '';
  /** Continues when the screen breaks. Steps of the setup need it, because members can't go around them. */
  onSkip?: () => void;
}

const Stack = createStackNavigator();

/** The main app, the steps of the setup, and the screens that can replace both. */
const screens: Record<RootScreen, Screen> = {
  Navigator: { component: NavigatorView, transition: 'none' },
  TeamPicker: step('TeamPicker', drawnBy('team_picker'), 'none'),
  GenderPicker: step('GenderPicker', drawnBy('gender_picker')),
  AgePicker: step('AgePicker', AgePickerSelector),
  PushPermissionsSetup: step('PushPermissionsSetup', drawnBy('push_permissions_setup')),
  GiftCardPicker: step('GiftCardPicker', drawnBy('gift_card_picker')),
  RecruitSetup: step('RecruitSetup', drawnBy('recruit_setup')),
  InMarketSetup: {
    ...step('InMarketSetup', drawnBy('inmarket_setup')),
    back: () => Lib.Feed.inMarketSetupBackRoute(),
  },
  MemberDisabled: { component: drawnBy('memberDisabled'), transition: 'none' },
  TechnicalDifficulties: { component: drawnBy('technical_difficulties'), transition: 'none' },
  // The toolbar opens these screens during the setup.
  RootPoints: {
    component: drawnBy('points'),
    transition: 'vertical',
    back: dueStep,
  },
  DevTools: { component: drawnBy('devTools'), transition: 'sheet', back: dueStep },
  RecruitDevTools: {
    component: drawnBy('recruit_dev_tools'),
    transition: 'horizontal',
    back: dueStep,
  },
  StepCompletion: {
    component: drawnBy('step_completion'),
    transition: 'fade',
    onSkip: openApp,
  },
};

/** The outermost stack. It starts at the next step of the setup, or at the main app. */
export function Root() {
  const { status } = useSelector(getOperations);
  const optionsOf = useTransitions();
  const first = status === 'down' ? 'TechnicalDifficulties' : Lib.RouteSelector.next();

  return (
    <View style={styles.screen} {...replayClass('fs-unmask')}>
      <Stack.Navigator
        initialRouteName={first}
        screenOptions={stackOptions}
        screenLayout={({ route, children }) => (
          <WholeScreen onSkip={screens[route.name as RootScreen].onSkip}>{children}</WholeScreen>
        )}
        layout={({ state, navigation, children }) => (
          <Published as="rootNavigation" navigation={navigation}>
            {state.routes.map((route, index) => {
              const { back } = screens[route.name as RootScreen];
              return (
                back && (
                  <Toolbar
                    key={route.key}
                    navigation={navigation}
                    route={route}
                    isInFront={index === state.index}
                    backRoute={back()}
                  />
                )
              );
            })}
            {children}
          </Published>
        )}
      >
        {Object.entries(screens).map(([name, { component, transition, back }]) => (
          <Stack.Screen
            key={name}
            name={name}
            component={component}
            initialParams={{ fromRoot: true }}
            options={({ navigation }) => ({
              ...optionsOf(transition),
              ...(back && !hasToolbar(navigation) && spaceForToolbar()),
            })}
          />
        ))}
      </Stack.Navigator>
    </View>
  );
}

/** Returns whether the screen in front has a toolbar. */
function hasToolbar({ getState }: Pick<NavigationProp<ParamListBase>, 'getState'>) {
  const { routes, index } = getState();
  return screens[routes[index]?.name as RootScreen]?.back !== undefined;
}

/** Keeps a step in its place when the toolbar disappears before the next screen covers the step. */
const spaceForToolbar = () => ({
  cardStyle: { backgroundColor: Theme.background(), paddingTop: toolbarHeight },
});

function step(
  name: RootScreen,
  component: Screen['component'],
  transition: Transition = 'horizontal',
): Screen {
  return { component, transition, back: () => Lib.RouteSelector.back(name), onSkip: openApp };
}

function dueStep(): RootScreen {
  return Lib.RouteSelector.next();
}

/** Opens the main app. The skipped step is shown again at the next start. */
function openApp() {
  remountOnly('Navigator');
}

function drawnBy(name: RouteName): Screen['component'] {
  return (props) => <RouteScreen {...props} name={name} />;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
