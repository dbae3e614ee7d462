/*
 * Starts a session recorder and passes the app's events, log lines and consent on to it. `init`
 * gates everything: until it has a session and sets `initialized`, `identify` and all calls
 * through `pass` do nothing. The member may be ready before or after the session, so both `init`
 * and the `Member.changed` listener call `identify`.
 */
import { type ReplayLogLevel, sessionReplay } from '../../platform/sessionReplay';
import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { Trigger } from '../Trigger';
import type { EventProperties } from './Event';

const tag = 'fullstory';
const levels: readonly string[] = ['debug', 'info', 'warn', 'error'] satisfies ReplayLogLevel[];

/** Records the screens of members for replay, if the runtime configuration enables it. */
export const FullStory = {
  initialized: false,
  sessionId: null as string | null,
  replayStartUrl: null as string | null,
  replayNowUrl: null as string | null,

  async init() {
    if (!Lib.Config.isFeatureEnabled('fullstory')) {
      Debug.log(tag, 'init: feature not enabled, aborting');
      return;
    }
    try {
      const session = await sessionReplay.start();
      if (!session) return;
      // The flag has to be set before `identify` runs, as that returns early without it. With no
      // session or a thrown error it stays false.
      Object.assign(FullStory, session, { initialized: true });
      FullStory.identify();
    } catch (error) {
      Debug.error(tag, 'init: try/catch failed: ', error);
    }
  },

  identify() {
    if (!FullStory.initialized || !Lib.Member.ready()) return;
    const { player_id, account_age, developer, elite, redemption_count, xp } = Lib.Member.current;
    sessionReplay.identify(String(player_id), {
      account_age,
      developer,
      elite,
      redemption_count,
      xp,
      tracking_enabled: Lib.AdTracking.enabled(),
      usage_enabled: Boolean(Lib.Device.info.usage_enabled),
    });
  },

  event: (name: string, properties: EventProperties = {}) =>
    pass(`event ${name}`, () => sessionReplay.event(name, properties)),
  anonymize: () => pass('anonymize', sessionReplay.anonymize),
  consent: (given: boolean) => pass(`consent ${given}`, () => sessionReplay.consent(given)),
  restart: () => pass('restart', sessionReplay.restart),
  shutdown: () => pass('shutdown', sessionReplay.shutdown),

  /** The recorder's default level stands for "verbose" and all unknown levels. */
  log(level: string, message: string) {
    // The recorder gets 'warn' as 'warn', while a level outside the list, such as 'verbose',
    // becomes 'log'.
    const known = levels.includes(level) ? (level as ReplayLogLevel) : 'log';
    pass(`log ${known}`, () => sessionReplay.log(known, message));
  },
};

/**
 * Calls made before the recorder has started are dropped, not kept for later.
 */
function pass(what: string, tell: () => void) {
  if (!FullStory.initialized) return;
  Debug.log(tag, what);
  tell();
}

// The next member must not be recorded under the name of the previous one.
Trigger.on('Member.changed', 'FullStory.identify', () => FullStory.identify());
