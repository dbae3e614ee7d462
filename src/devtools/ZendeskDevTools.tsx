import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { Store } from '../lib/Store';
import { Util } from '../lib/Util';
import { helpDesk } from '../platform/helpDesk';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { SupportCarousel } from '../ui/SupportCarousel';
import { Text } from '../ui/Text';
import { ToolPage } from './ToolPage';
import { ToolRow } from './ToolRow';
import { ToolSection } from './ToolSection';

const botNames = ['Avery', 'Jordan', 'Morgan', 'Riley', 'Sage'];

const toast = (text: string) => Lib.Developer.toastMessage(text);
/** The token under which the help desk notifies this phone. */
const pushToken = () => Store.get('push_permission_token', '');

/** Shows the state of the help desk's SDK, and runs each of its operations. */
export const ZendeskDevTools = () => (
  <ToolPage title="Zendesk SDK">
    <ToolSection title="Status">
      <ToolRow title="initialized" value={Lib.Zendesk.initialized} />
      <ToolRow title="has registered token" value={Lib.Zendesk.initialized && pushToken() !== ''} />
      <ToolRow title="FCM token" value={pushToken()} />
    </ToolSection>
    <ToolSection title="Bot Names">
      {botNames.map((name) => (
        <Text key={name} style={{ color: Theme.text() }}>{`* ${name}`}</Text>
      ))}
    </ToolSection>
    <ToolSection title="Zendesk Instructional Carousel">
      <View style={[styles.carousel, { backgroundColor: Colors.background() }]}>
        <SupportCarousel />
      </View>
    </ToolSection>
    <ToolSection title="Functional Calls">
      <AwesomeButton text="Start Chat" onPress={() => Lib.Zendesk.startChat('dev_tools')} />
      <AwesomeButton
        text="Show Help Center"
        theme="secondary"
        onPress={Lib.Zendesk.showHelpCenter}
      />
    </ToolSection>
    <ToolSection title="Internal Methods">
      {Object.entries(internalMethods).map(([text, onPress]) => (
        <AwesomeButton key={text} text={text} theme="tertiary" onPress={onPress} />
      ))}
    </ToolSection>
  </ToolPage>
);

const internalMethods = {
  'Initialize Zendesk SDK'() {
    Lib.Zendesk.init();
    if (Lib.Zendesk.initialized) toast(`initialized AppId: ${Lib.Config.val('zendesk.app_id')}`);
  },
  'Set User Identifiers'() {
    if (!Lib.Member.ready()) return;
    Lib.Zendesk.setUserIdentity();
    toast(`User Set: ${Lib.Member.current.player_id}`);
  },
  'Set Primary Color'() {
    helpDesk.setPrimaryColor(Colors.primary());
    toast(`Color set: ${Colors.primary()}`);
  },
  'Set Notification Token': () => Lib.Zendesk.setNotificationToken(pushToken()),
  async 'Refresh Request'() {
    await Lib.Zendesk.refreshRequest(Util.guid());
    toast('Request refreshed');
  },
  'Get Token': () => toast(`Token: ${pushToken()}`),
};

const styles = StyleSheet.create({
  carousel: {
    width: Dimensions.SCREEN_WIDTH - 30,
    height: 300,
    borderRadius: 20,
    overflow: 'hidden',
  },
});
