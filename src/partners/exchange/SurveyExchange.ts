import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { Store } from '../../lib/Store';
import { outbox } from '../../lib/server/outbox';
import { request } from '../../lib/server/request';
import { isAcknowledged, listIn } from '../../lib/server/response';
import type { MessageRecord } from '../../messaging/MessageModel';
import { playerId } from '../playerId';

declare module '../../lib/Store' {
  interface StoredValues {
    /** The id of the player who has opened a survey that isn't paid yet. */
    'exchange/opened': string;
    /** The ids of the messages whose survey was paid. */
    'exchange/paid': unknown[];
  }
}

interface Links {
  entryLink?: string;
  /** The link for developers. */
  testEntryLink?: string;
}

interface Reply {
  apiStatus?: string;
  result?: Links[] | null;
}

const reward = 1000;

/** Finished surveys that are still to be paid. Each payment needs the inbox. */
const finished = outbox('survey of the exchange', { send: pay });

/** Surveys of an outside exchange, which run on its own web pages. Inbox messages lead there. */
export const SurveyExchange = {
  /** The points for a survey. */
  reward,

  /**
   * Returns the address of a survey that pays the member. Null if there is none, and undefined if the request
   * failed.
   */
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
    if (!isAcknowledged(response)) return undefined;
    const isGood = isRecord(response.body) && response.body.apiStatus === 'success';
    const [links] = (isGood && listIn(response, 'result')) || [];
    const link = isDeveloper ? links?.testEntryLink : links?.entryLink;
    return link?.replace('[%%pid%%]', () => String(Member.current.id)) ?? null;
  },

  /** Opens a survey outside the app. Returns whether it opened. */
  async open(link?: string | null): Promise<boolean> {
    const isOpen = Boolean(link && (await Lib.LinkingHelper.open(link)));
    if (isOpen) Store.set('exchange/opened', playerId());
    return isOpen;
  },

  /** Whether the member has opened a survey. The link to the completion screen alone proves nothing. */
  isOpened: () => playerId() !== '' && Store.get('exchange/opened', '') === playerId(),

  /** Pays for a finished survey, once for each message that leads to the exchange. */
  async pay(): Promise<void> {
    if (!SurveyExchange.isOpened()) return;
    const payment = finished.add({});
    Store.rm('exchange/opened');
    // Without a message that leads to a survey, nothing is paid. The member can try again later.
    if ((await payment) === false) Store.set('exchange/opened', playerId());
  },
};

/** Grants the points. `Reward` keeps them until they arrive, so this must run only once for each survey. */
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

/** Returns a message that leads to the exchange and whose survey isn't paid yet. */
function findUnpaid(messages: readonly MessageRecord[]) {
  const paid = Store.get('exchange/paid', []);
  return messages.find(({ id, goto }) => goto === 'innovate' && !paid.includes(id));
}
