import { Lib } from '../lib/Lib';
import type { MemberRecord } from '../lib/records/memberRecords';
import { rememberAccount } from '../lib/rememberAccount';
import { outbox } from '../lib/server/outbox';
import { isAcknowledged } from '../lib/server/response';

type Choice = Pick<MemberRecord, 'prize_id' | 'prize_variant'>;

/** What the member's record said last. */
let recorded: string | undefined;

/** Only the newest choice counts. */
const news = outbox<Choice>('chosen prize', {
  async send(member) {
    const isSameAccount = rememberAccount();
    const response = await Lib.Remote.post('/member/update.json', { member });
    if (!isAcknowledged(response)) return undefined;
    if (!isSameAccount()) return false;
    // An older record of the member must not bring the former choice back.
    if (!response.failed && member.prize_id === choiceOfNow().prize_id) Lib.Member.merge(member);
    Lib.Member.load();
    return !response.failed;
  },
  replaces: () => true,
});

/** What the servers know of the member's choice: the next start, and other phones, go by that. */
export const choiceOnServer = {
  tell: () => news.add(choiceOfNow()),
  /** They have not heard of the newest choice yet. */
  isOutdated: () => news.has(() => true),

  /**
   * Takes note of what the member's record says. Answers whether that is a new choice, made on another phone:
   * a record that keeps saying what this phone knows better would be looked up for ever.
   */
  learn(record: MemberRecord): boolean {
    const hasChanged = markOf(record) !== recorded;
    recorded = markOf(record);
    return hasChanged && choiceOnServer.isNewer(record);
  },

  /** Whether the member's record has a choice that this phone doesn't know, such as one from another phone. */
  isNewer: (record: MemberRecord): boolean =>
    Boolean(record.prize_id) &&
    markOf(record) !== markOf(choiceOfNow()) &&
    !choiceOnServer.isOutdated(),
};

function choiceOfNow(): Choice {
  const { id: prize_id = null, variant: prize_variant = null } = Lib.Prize.chosen();
  return { prize_id, prize_variant };
}

/** A card of another value is another choice. */
const markOf = ({ prize_id, prize_variant }: Choice) =>
  [prize_id, prize_variant?.sku, prize_variant?.price].join();
