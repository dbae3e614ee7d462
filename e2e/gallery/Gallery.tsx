import { AppRegistry, ScrollView, View } from 'react-native';
import { Provider } from 'react-redux';
import { Theme } from '../../src/account/Theme';
import '../../src/app/provideServices';
import { RNModal } from '../../src/app/RNModal';
import { store } from '../../src/app/state/store';
import { handles } from '../../src/lib/handles';
import { Lib } from '../../src/lib/Lib';
import { AlertLayer } from '../../src/ui/AlertLayer';
import { Text } from '../../src/ui/Text';
import { useMouseSwipe } from '../../src/ui/useMouseSwipe';
import { screens } from './screens';
import { shelves } from './shelves';

interface Setting {
  document: { build: Record<string, unknown> };
  theme: string;
}

const { document: edition, theme } = (globalThis as unknown as { gallery: Setting }).gallery;
handles.devTheme = theme;
Lib.Build.init(edition.build);
Lib.Program.init();
Theme.set();

const name = decodeURIComponent(location.search.slice(1));
const Screen = screens[name] ?? Shelf;

function Shelf() {
  return (
    <ScrollView contentContainerStyle={{ padding: 15 }}>
      {Object.entries(shelves[name] ?? {}).map(([state, draw]) => (
        <View key={state} style={{ marginBottom: 24 }} testID="Exhibit">
          <Text style={{ marginBottom: 6, color: Theme.text('sub'), fontSize: 11 }}>{state}</Text>
          {draw()}
        </View>
      ))}
    </ScrollView>
  );
}

function Gallery() {
  useMouseSwipe();
  return (
    <View style={{ flex: 1, backgroundColor: Theme.background() }}>
      <Provider store={store}>
        <Screen />
        <RNModal />
        <AlertLayer />
      </Provider>
    </View>
  );
}

AppRegistry.registerComponent('Gallery', () => Gallery);
AppRegistry.runApplication('Gallery', { rootTag: document.getElementById('root') });
