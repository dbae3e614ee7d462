import { Lib } from '../lib/Lib';
import type { MemberRecord } from '../lib/records/memberRecords';
import { rememberAccount } from '../lib/rememberAccount';
import { outbox } from '../lib/server/outbox';
import { isAcknowledged } from '../lib/server/response';

type Choice = Pick<MemberRecord, 'prize_id' | 'prize_variant'>;

/** The choice in the last record of the member. */
let recorded: string | undefined;

/** Sends the chosen prize. A newer choice replaces one that is still pending. */
const choices = outbox<Choice>('chosen prize', {
  async send(member) {
    const isSameAccount = rememberAccount();
    const response = await Lib.Remote.post('/member/update.json', { member });
    if (!isAcknowledged(response)) return undefined;
    if (!isSameAccount()) return false;
    // Otherwise, an older record of the member could bring the former choice back.
    if (!response.failed && member.prize_id === currentChoice().prize_id) Lib.Member.merge(member);
    Lib.Member.load();
    return !response.failed;
  },
  replaces: () => true,
});

/** The chosen prize as the server stores it for the member's other phones. */
export const choiceOnServer = {
  send: () => choices.add(currentChoice()),
  /** Whether the server doesn't know the newest choice yet. */
  isOutdated: () => choices.has(() => true),

  /**
   * Reads the choice in the member's record. Returns whether it is a new one from another phone. A choice that
   * the record had before doesn't count, or a prize that is gone would be looked up again and again.
   */
  readFrom(record: MemberRecord): boolean {
    const hasChanged = keyOf(record) !== recorded;
    recorded = keyOf(record);
    return hasChanged && choiceOnServer.isNewer(record);
  },

  /** Whether the member's record has a choice that this phone doesn't know, such as one from another phone. */
  isNewer: (record: MemberRecord): boolean =>
    Boolean(record.prize_id) &&
    keyOf(record) !== keyOf(currentChoice()) &&
    !choiceOnServer.isOutdated(),
};

function currentChoice(): Choice {
  const { id: prize_id = null, variant: prize_variant = null } = Lib.Prize.chosen();
  return { prize_id, prize_variant };
}

/** Identifies a choice. A gift card for $5 and the same card for $10 are different ones. */
const keyOf = ({ prize_id, prize_variant }: Choice) =>
  [prize_id, prize_variant?.sku, prize_variant?.price].join();
