import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { onAccountSwitch } from '../../lib/onAccountSwitch';
import { Store } from '../../lib/Store';
import { Trigger } from '../../lib/Trigger';
import { helpDesk } from '../../platform/helpDesk';

/** The help desk: its articles, and the tickets in which members write to it. */
export const Zendesk = {
  /** Until then nothing opens. */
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

  /** Under a name and an address that only the help desk knows. */
  setUserIdentity() {
    const { id, player_id } = Lib.Member.current;
    const domain = Lib.Build.get('EMAIL_DOMAIN');
    helpDesk.setUserIdentity({
      name: String(player_id),
      email: `player-${player_id}-member-${id}@${domain}`,
    });
    if (Lib.Build.isIOS()) helpDesk.setPrimaryColor(Colors.primary());
  },

  /** Opens the member's tickets. Callers say where they are, for who reads their code. */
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

  /** With it the help desk tells the phone of its answers. */
  setNotificationToken(token: string) {
    if (Zendesk.initialized && token) helpDesk.setNotificationToken(token);
  },

  refreshRequest: (ticketId: string) => helpDesk.refreshRequest(ticketId),
};

// Its settings may come later than the member.
Trigger.on(['Member.set', 'Config.loaded'], 'Zendesk.init', () => {
  if (!Zendesk.initialized && Lib.Member.ready()) Zendesk.init();
});
onAccountSwitch('Zendesk.setUserIdentity', () => {
  if (Zendesk.initialized) Zendesk.setUserIdentity();
});
