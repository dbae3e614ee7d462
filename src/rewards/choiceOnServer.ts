import { Lib } from '../lib/Lib';
import type { MemberRecord } from '../lib/records/memberRecords';
import { rememberAccount } from '../lib/rememberAccount';
import { owed } from '../lib/server/outbox';
import { isDecided } from '../lib/server/response';

type Choice = Pick<MemberRecord, 'prize_id' | 'prize_variant'>;

/** What the member's record said last. */
let recorded: string | undefined;

/** Only the newest choice counts. */
const news = owed<Choice>('chosen prize', {
  async send(member) {
    const isSameAccount = rememberAccount();
    const answer = await Lib.Remote.post('/member/update.json', { member });
    if (!isDecided(answer)) return undefined;
    if (!isSameAccount()) return false;
    // An older record of the member must not bring the former choice back.
    if (!answer.failed && member.prize_id === choiceOfNow().prize_id) Lib.Member.merge(member);
    Lib.Member.load();
    return !answer.failed;
  },
  replaces: () => true,
});

/** What the servers know of the member's choice: the next start, and other phones, go by that. */
export const choiceOnServer = {
  tell: () => news.owe(choiceOfNow()),
  /** They have not heard of the newest choice yet. */
  isOutdated: () => news.isOwed(() => true),

  /**
   * Takes note of what the member's record says. Answers whether that is a new choice, made on another phone:
   * a record that keeps saying what this phone knows better would be looked up for ever.
   */
  learn(record: MemberRecord): boolean {
    const isNews = markOf(record) !== recorded;
    recorded = markOf(record);
    const isOther = Boolean(record.prize_id) && recorded !== markOf(choiceOfNow());
    return isNews && isOther && !choiceOnServer.isOutdated();
  },
};

function choiceOfNow(): Choice {
  const { id: prize_id = null, variant: prize_variant = null } = Lib.Prize.chosen();
  return { prize_id, prize_variant };
}

/** A card of another value is another choice. */
const markOf = ({ prize_id, prize_variant }: Choice) =>
  [prize_id, prize_variant?.sku, prize_variant?.price].join();
