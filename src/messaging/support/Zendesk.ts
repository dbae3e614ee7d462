import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { onAccountSwitch } from '../../lib/onAccountSwitch';
import { Store } from '../../lib/Store';
import { Trigger } from '../../lib/Trigger';
import { helpDesk } from '../../platform/helpDesk';

/** The help desk, with its articles and the member's tickets. */
export const Zendesk = {
  /** Until this is true, nothing opens. */
  initialized: false,

  init() {
    const { Build, Config, Developer } = Lib;
    const key = Build.get('HELP_DESK_KEY') ?? '';
    const appId = Config.val<string>('zendesk.app_id');
    const clientId = Config.val<string>('zendesk.client_id');
    if (!appId || !clientId) {
      Developer.toastMessage('Zendesk: initialization error');
      return;
    }
    helpDesk.init({ key, appId, url: Build.get('HELP_DESK_URL') ?? '', clientId });
    Zendesk.setUserIdentity();
    helpDesk.initChat(key);
    Zendesk.initialized = true;
    Zendesk.setNotificationToken(Store.get('push_permission_token', ''));
  },

  /** Identifies the member by a made-up name and email address, which exist only at the help desk. */
  setUserIdentity() {
    const { id, player_id } = Lib.Member.current;
    const domain = Lib.Build.get('EMAIL_DOMAIN');
    helpDesk.setUserIdentity({
      name: String(player_id),
      email: `player-${player_id}-member-${id}@${domain}`,
    });
    if (Lib.Build.isIOS()) helpDesk.setPrimaryColor(Colors.primary());
  },

  /** Opens the member's tickets. The location is not used: it only documents the caller. */
  startChat(_location?: string) {
    if (!Zendesk.initialized) return;
    Lib.Event.track('support_tickets_list_opened');
    helpDesk.showHelpCenter({ ticketsOnly: true });
  },

  showHelpCenter() {
    if (!Zendesk.initialized) return;
    Lib.Event.track('faq_opened');
    helpDesk.showHelpCenter({});
  },

  /** Passes on the push token, with which the help desk sends notifications about its replies. */
  setNotificationToken(token: string) {
    if (Zendesk.initialized && token) helpDesk.setNotificationToken(token);
  },

  refreshRequest: (ticketId: string) => helpDesk.refreshRequest(ticketId),
};

// The settings may arrive after the member.
Trigger.on(['Member.set', 'Config.loaded'], 'Zendesk.init', () => {
  if (!Zendesk.initialized && Lib.Member.ready()) Zendesk.init();
});
onAccountSwitch('Zendesk.setUserIdentity', () => {
  if (Zendesk.initialized) Zendesk.setUserIdentity();
});
