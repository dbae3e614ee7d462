import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { createStackNavigator, type StackScreenProps } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { Transition } from '../../lib/routes';
import { AgePickerSelector } from '../../onboarding/setup/AgePickerSelector';
import { drawAnew } from '../../onboarding/setup/finishStep';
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
  /** Gives the screen a toolbar, and says where its arrow leads. */
  back?: () => RootScreen | '';
  /** Leads on when the screen breaks: for those that nobody gets past otherwise. */
  onSkip?: () => void;
}

const Stack = createStackNavigator();

/** The main app, the steps of the setup before it, and what may take the place of both. */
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
  // The toolbar opens these during the setup, and leads back to it.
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

/** The outermost stack. It opens at the step of the setup that is due, or at the main app. */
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
              ...(back && !hasToolbar(navigation) && standing()),
            })}
          />
        ))}
      </Stack.Navigator>
    </View>
  );
}

/** Whether the screen in front has one. */
function hasToolbar({ getState }: Pick<NavigationProp<ParamListBase>, 'getState'>) {
  const { routes, index } = getState();
  return screens[routes[index]?.name as RootScreen]?.back !== undefined;
}

/** A step stays where it is when the toolbar goes before the next screen has covered it. */
const standing = () => ({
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

/** The next start asks again. */
function openApp() {
  drawAnew('Navigator');
}

function drawnBy(name: RouteName): Screen['component'] {
  return (props) => <RouteScreen {...props} name={name} />;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
