import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { Store } from '../../lib/Store';
import { outbox } from '../../lib/server/outbox';
import { request } from '../../lib/server/request';
import { hasClearOutcome, listIn } from '../../lib/server/response';
import type { MessageRecord } from '../../messaging/MessageModel';
import { playerId } from '../playerId';

declare module '../../lib/Store' {
  interface StoredValues {
    /** The player for whom the app has opened a survey that was not paid for yet. */
    'exchange/opened': string;
    /** The messages whose survey was paid for. */
    'exchange/paid': unknown[];
  }
}

interface Links {
  entryLink?: string;
  /** For developers. */
  testEntryLink?: string;
}

interface Reply {
  apiStatus?: string;
  result?: Links[] | null;
}

const reward = 1000;

/** Surveys that the member has finished. It needs the inbox to pay for one. */
const finished = outbox('survey of the exchange', { send: pay });

/** Surveys that run on the pages of an outside exchange. Messages in the inbox lead there. */
export const SurveyExchange = {
  /** What a survey pays. */
  reward,

  /** The page of a survey that pays the member; null when there is none, nothing when nobody has answered. */
  async getEntryLink(): Promise<string | null | undefined> {
    const { Build, Member, Message } = Lib;
    const isDeveloper = Member.isDeveloper();
    const messages = isDeveloper ? undefined : await Message.index();
    if (messages && !findUnpaid(messages)) return null;
    const path = `/api/v2/supply/getAllocatedSurveysBySurveyId/${Build.get('EXCHANGE_SURVEY_ID')}`;
    const response = await request<Reply>(
      'GET',
      `${Build.get('EXCHANGE_HOST')}${path}${isDeveloper ? '?Test=1' : ''}`,
      {
        headers: {
          'x-access-token': Build.get('EXCHANGE_TOKEN') ?? '',
          'content-type': 'application/json',
        },
      },
    );
    if (!hasClearOutcome(response)) return undefined;
    const isGood = isRecord(response.body) && response.body.apiStatus === 'success';
    const [links] = (isGood && listIn(response, 'result')) || [];
    const link = isDeveloper ? links?.testEntryLink : links?.entryLink;
    return link?.replace('[%%pid%%]', () => String(Member.current.id)) ?? null;
  },

  /** Opens a survey outside the app; answers whether there was one. */
  async open(link?: string | null): Promise<boolean> {
    const isOpen = Boolean(link && (await Lib.LinkingHelper.open(link)));
    if (isOpen) Store.set('exchange/opened', playerId());
    return isOpen;
  },

  /** Whether the member can come back from a survey. Links to its end may come from anywhere. */
  isOpened: () => playerId() !== '' && Store.get('exchange/opened', '') === playerId(),

  /** Pays for the survey, once for each message that leads to one. */
  async pay(): Promise<void> {
    if (!SurveyExchange.isOpened()) return;
    const payment = finished.add({});
    Store.rm('exchange/opened');
    // No message leads to it for now: the member may come back for it.
    if ((await payment) === false) Store.set('exchange/opened', playerId());
  },
};

/** From the moment on that the reward is kept, it comes by itself: this must not ask for another one. */
async function pay(): Promise<boolean | undefined> {
  const messages = await Lib.Message.index();
  if (!messages) return undefined;
  const message = findUnpaid(messages);
  if (!message) return false;
  const paid = Store.get('exchange/paid', []);
  Store.set('exchange/paid', [...paid, message.id]);
  const player = playerId();
  const payment = Lib.Reward.grant(reward, {
    notes: 'Completed Innovate Survey',
    exp: 'never',
    point_type: 'engagement',
  });
  payment.then((isPaid) => {
    if (isPaid !== false || player !== playerId()) return;
    Store.set('exchange/paid', paid);
    Store.set('exchange/opened', player);
  });
  return true;
}

/** The message that the next survey is paid for. */
function findUnpaid(messages: readonly MessageRecord[]) {
  const paid = Store.get('exchange/paid', []);
  return messages.find(({ id, goto }) => goto === 'innovate' && !paid.includes(id));
}
