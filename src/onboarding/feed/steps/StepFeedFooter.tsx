import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../../account/Colors';
import { Theme } from '../../../account/Theme';
import { Lib } from '../../../lib/Lib';
import { Store } from '../../../lib/Store';
import { Button } from '../../../ui/Button';
import { Ion } from '../../../ui/icons/Ion';
import { Text } from '../../../ui/Text';
import { InstalledAppsRow } from '../InstalledAppsRow';

declare module '../../../lib/Store' {
  interface StoredValues {
    /** True when the member has skipped the bonuses for new members. */
    opted_out_of_onboarding: boolean;
  }
}

/** The end of a list of steps: the member's apps, help, and a link that skips the steps. */
export function StepFeedFooter() {
  const { installedApps } = Lib.Orbexa.Network;
  return (
    <View style={styles.footer}>
      {installedApps.length > 0 && (
        <View style={styles.apps}>
          <Text role="heading" style={styles.band}>
            MY APPS
          </Text>
          <InstalledAppsRow
            apps={installedApps}
            progressOf={Lib.Orbexa.Install.progress}
            places={5}
            showPoints
          />
        </View>
      )}
      <Pressable
        role="button"
        onPress={() => Lib.Router.goto('support')}
        style={({ pressed }) => [styles.support, pressed && styles.pressed]}
      >
        <Ion name="ios-chatbubbles" size={50} color={Colors.darkened(Colors.purple, 3)} />
        <View>
          <Text style={styles.supportTitle}>Support</Text>
          <Text style={styles.supportText}>Help, questions or feedback?</Text>
        </View>
      </Pressable>
      {Lib.Member.isDeveloper() && <DeveloperMenu />}
      <Text role="link" onPress={skip} style={[styles.skip, { color: Theme.text('sub') }]}>
        Skip all these bonuses
      </Text>
    </View>
  );
}

const DeveloperMenu = () => (
  <View style={styles.support}>
    <Text style={styles.supportText}>DEV MENU</Text>
    {(
      [
        ['Signout', () => Lib.Member.signout()],
        ['My Apps', () => Lib.Router.goto('myapps')],
        ['More Menu', () => Lib.Router.goto('more')],
      ] as const
    ).map(([text, onPress]) => (
      <Button
        key={text}
        text={text}
        buttonType="blue"
        size="small"
        style={styles.developer}
        onPress={onPress}
      />
    ))}
  </View>
);

function skip() {
  Lib.Event.track('opted_out_of_onboarding');
  Store.set('opted_out_of_onboarding', true);
  Lib.Router.hardReset('onboarding');
}

const styles = StyleSheet.create({
  footer: { marginTop: 15 },
  apps: { paddingBottom: 15, backgroundColor: Colors.offWhite },
  band: {
    marginBottom: 10,
    paddingVertical: 6,
    backgroundColor: Colors.offWhite2,
    color: Colors.gray6,
    fontSize: 12,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  support: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 15,
    padding: 15,
    backgroundColor: Colors.offWhite,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.lightGray,
  },
  pressed: { backgroundColor: Colors.offWhite2 },
  supportTitle: { color: Colors.darkened(Colors.purple), fontSize: 20, fontWeight: 'bold' },
  supportText: { color: Colors.gray6 },
  developer: { flex: 1, marginTop: 0 },
  skip: { padding: 20, fontSize: 14, textAlign: 'center' },
});
