/*
 * Checks the order in which Zendesk calls the help desk's SDK. The SDK's functions are replaced by
 * recorders that write their name and arguments into one list, so a test can compare both the
 * order and the details. Member and settings arrive in different orders, since the help desk can
 * start only when both are there.
 */
import { type Services, startServices } from '../../../test/services';

const anna = { id: 1, player_id: 11, guid: 'anna', features: [] };
const bert = { id: 2, player_id: 22, guid: 'bert', features: [] };
/**
 * The keys carry the platform's prefix, although Zendesk asks for zendesk.app_id and
 * zendesk.client_id.
 */
const settings = { zendesk: { 'android-app_id': 'app', 'android-client_id': 'client' } };

let Lib: Services['Lib'];
let Trigger: Services['Trigger'];
let helpDesk: typeof import('../../platform/helpDesk').helpDesk;
/** The calls of the help desk's SDK, in order. */
let calls: unknown[][];

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib, Trigger } = startServices({
    help_desk_key: 'key',
    help_desk_url: 'https://help.example',
    email_domain: 'members.example',
  }));
  ({ helpDesk } = require('../../platform/helpDesk') as typeof import('../../platform/helpDesk'));
  calls = [];
  for (const name of Object.keys(helpDesk) as (keyof typeof helpDesk)[]) {
    jest.spyOn(helpDesk, name).mockImplementation(async (...details: unknown[]) => {
      calls.push([name, ...details]);
    });
  }
  // Loads the service after the recorders are in place, so that its listeners are ready for the
  // events of the tests.
  Lib.Zendesk;
});

const nameOf = (member: number, player: number) => ({
  name: `${player}`,
  email: `player-${player}-member-${member}@members.example`,
});

test('the help desk opens for the current member, once its settings have loaded', () => {
  Lib.Member.set({ ...anna });
  Lib.Zendesk.startChat();
  // The member is known but the settings are not, so startChat returns without a call.
  expect(calls).toEqual([]);

  Lib.Config.values = settings;
  Trigger.fire('Config.loaded');
  // The second event must change nothing, because initialized is already true.
  Trigger.fire('Config.loaded');
  expect(calls).toEqual([
    ['init', { key: 'key', appId: 'app', url: 'https://help.example', clientId: 'client' }],
    ['setUserIdentity', nameOf(1, 11)],
    ['initChat', 'key'],
  ]);

  Lib.Member.set({ ...bert });
  Lib.Zendesk.startChat();
  Lib.Zendesk.showHelpCenter();
  // The first three calls belong to the start. Another member only brings a new identity, not
  // another init.
  expect(calls.slice(3)).toEqual([
    ['setUserIdentity', nameOf(2, 22)],
    ['showHelpCenter', { ticketsOnly: true }],
    ['showHelpCenter', {}],
  ]);
});

test('a push token that arrives too early is passed on later', () => {
  Lib.Message.register_device_token('token');
  Lib.Config.values = settings;
  // No Config.loaded is fired here, so setting the member starts the help desk. Its init then
  // reads the token from the store, as the earlier attempt to pass it on was ignored.
  Lib.Member.set({ ...anna });
  expect(calls.at(-1)).toEqual(['setNotificationToken', 'token']);
});
