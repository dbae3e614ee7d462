import { NavigationContainer } from '@react-navigation/native';
import { Provider } from 'react-redux';
import { AlertLayer } from '../ui/AlertLayer';
import { useLinkKey } from '../ui/useLinkKey';
import { useMouseSwipe } from '../ui/useMouseSwipe';
import { AppListeners } from './AppListeners';
import { CodePush } from './CodePush';
import { ErrorBoundary } from './ErrorBoundary';
import { Initializer } from './Initializer';
import { Root } from './navigation/Root';
import { RNModal } from './RNModal';
import { SafeArea } from './SafeArea';
import { store } from './state/store';
import { Toast } from './Toast';

/** The root component. Modals and toasts exist once `Initializer` renders its children. */
export function App() {
  useMouseSwipe();
  useLinkKey();
  return (
    <Provider store={store}>
      <SafeArea>
        <NavigationContainer documentTitle={{ enabled: false }}>
          <CodePush>
            <ErrorBoundary>
              <Initializer>
                <AppListeners>
                  <Root />
                  <RNModal />
                  <Toast />
                </AppListeners>
              </Initializer>
            </ErrorBoundary>
          </CodePush>
        </NavigationContainer>
        <AlertLayer />
      </SafeArea>
    </Provider>
  );
}
