import { NavigationContainer } from '@react-navigation/native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { AlertLayer } from '../ui/AlertLayer';
import { AppListeners } from './AppListeners';
import { CodePush } from './CodePush';
import { ErrorBoundary } from './ErrorBoundary';
import { Initializer } from './Initializer';
import { Root } from './navigation/Root';
import { RNModal } from './RNModal';
import { store } from './state/store';
import { Toast } from './Toast';

/** The tree that every screen lives in. Modals and toasts exist once the initializer lets them in. */
export function App() {
  return (
    <Provider store={store}>
      <SafeAreaProvider>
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
      </SafeAreaProvider>
    </Provider>
  );
}
