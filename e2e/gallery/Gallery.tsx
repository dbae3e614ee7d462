import type { ReactNode } from 'react';
import { AppRegistry, ScrollView, View } from 'react-native';
import { Theme } from '../../src/account/Theme';
import { RNModal } from '../../src/app/RNModal';
import { handles } from '../../src/lib/handles';
import { Lib } from '../../src/lib/Lib';
import { AlertLayer } from '../../src/ui/AlertLayer';
import { Text } from '../../src/ui/Text';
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

/** One component in one of its states. */
export function Exhibit({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={{ marginBottom: 24 }}>
      <Text style={{ marginBottom: 6, color: Theme.text('sub'), fontSize: 11 }}>{name}</Text>
      {children}
    </View>
  );
}

const shelf = shelves[location.search.slice(1)];

const Gallery = () => (
  <View style={{ flex: 1, backgroundColor: Theme.background() }}>
    <ScrollView contentContainerStyle={{ padding: 15 }}>
      {Object.entries(shelf ?? {}).map(([name, draw]) => (
        <Exhibit key={name} name={name}>
          {draw()}
        </Exhibit>
      ))}
    </ScrollView>
    <RNModal />
    <AlertLayer />
  </View>
);

AppRegistry.registerComponent('Gallery', () => Gallery);
AppRegistry.runApplication('Gallery', { rootTag: document.getElementById('root') });
