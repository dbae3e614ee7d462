import { Lib } from '../lib/Lib';
import { textOf } from '../lib/records/textOf';
import { pathSegment } from '../lib/server/pathSegment';
import { addQuery } from '../lib/server/query';
import { hasClearOutcome, listOf, recordWith, type ServerResponse } from '../lib/server/response';
import { kindOf } from './kindOf';
import { latestPrizes } from './latestPrizes';
import type { PrizeRecord } from './records';

interface GearQuery {
  provider?: string;
  gender?: string;
  order?: string;
  page?: number;
  q?: string;
  program_ids?: readonly unknown[];
}

/** Requests for prizes, and the way to their screens. Lists are undefined when they don't load. */
export const prizeCatalogue = {
  /** Loads prizes by `scope`, `order`, `page`, `limit`, `q` and other parameters. */
  scoped: (params: object): Promise<PrizeRecord[] | undefined> =>
    latestPrizes.load(async () =>
      prizesIn(await Lib.Remote.get<PrizeRecord[]>('/api/v2/gift_cards', params)),
    ),

  giftcards: (page = 1): Promise<PrizeRecord[] | undefined> =>
    prizeCatalogue.scoped({ scope: 'giftcards', page, limit: 40 }),

  /** Loads the gear of all providers, or of one such as "fanatics". */
  gear({ provider, program_ids = [], ...query }: GearQuery = {}) {
    const isPrinted = Lib.Member.blacklisted() && (!provider || provider === 'fanatics');
    const scope = isPrinted ? 'fanprint' : provider ? `gear.${provider}` : 'gear';
    return prizeCatalogue.scoped({ ...query, program_ids: JSON.stringify(program_ids), scope });
  },

  /** Loads the prizes that new members can choose from. */
  onboarding: (ids: unknown, gender?: string | null): Promise<PrizeRecord[] | undefined> =>
    latestPrizes.load(async () =>
      prizesIn(
        await Lib.Remote.get<PrizeRecord[]>('/programs/:program_id/prizes/onboarding2.json', {
          gender,
          ids,
        }),
      ),
    ),

  /** Name of the collection for new members. It depends on the campaign that brought them. */
  onboarding_collection_name(): string {
    const campaign = String(Lib.Member.adset() ?? '');
    const gender = campaign.includes('_F_') ? '_female' : campaign.includes('_M_') ? '_male' : '';
    return `onboarding_${Lib.Build.isIOS() ? 'iphone' : 'android'}${gender}`;
  },

  /** Loads one prize of the catalogue. Null when it is gone; undefined when it doesn't load. */
  async get(id?: number | string): Promise<PrizeRecord | null | undefined> {
    const store = latestPrizes.beginRequest();
    const response = await Lib.Remote.get<PrizeRecord>(
      `/api/v2/gift_cards/${pathSegment(id)}.json`,
    );
    const found = recordWith(response, 'id');
    if (found) {
      const isGone = found.active === false;
      store(found, isGone);
      return isGone ? null : found;
    }
    if (!hasClearOutcome(response) || !isUnknown(response)) return undefined;
    // The id alone doesn't tell whether it was a gift card or gear.
    for (const template of ['giftcard', 'gear'] as const) store({ id: Number(id), template }, true);
    return null;
  },

  /** Asks the catalogue for the price of a prize and whether it is still there. Drawings are not part of it. */
  lookUp: async (prize: PrizeRecord) =>
    kindOf(prize) === 'Sweepstakes' ? prize : prizeCatalogue.get(prize.id),

  /** Opens the gift cards, from where members choose a reward. Without a page, team editions open on gear. */
  openGiftCards: (source?: string) => Lib.Router.goto('prizes', { page: 'GIFT CARDS', source }),

  /** Opens the screen of a prize. */
  goToMoreInfo(prize: PrizeRecord) {
    const { Event, Router } = Lib;
    Event.onboarding_track('prize_more_info');
    Event.onboarding_track(`prize_more_info_${prize.provider}`);
    const kind = kindOf(prize);
    if (kind === 'Gear') Router.goto('gearDetail', { gear: prize });
    else if (kind === 'Sweepstakes') Router.goto('sweepstakesDetail', { sweepstakes: prize });
    else Router.goto('giftCardSelection', { card: prize });
  },

  /** Opens the web page of the shop that sells a prize. */
  async buy(prize: PrizeRecord): Promise<void> {
    const { id, name, provider, price } = prize;
    Lib.Event.track('prize_purchase_link_click', {
      prize_id: id,
      name,
      prize: provider === 'PeanutsAndCrackerJacks' ? Number(price) + 5 : price,
    });
    const link = prize.purchase_link ?? (await prizeCatalogue.get(id))?.purchase_link;
    if (!link) {
      Lib.Modals.alert('We couldn’t find the shop that sells this. Please try again later.', name);
      return;
    }
    // With this parameter, the shop tells us who has bought something.
    const url = addQuery(link, { subid: Lib.Member.current.guid });
    Lib.Router.goto('webview', { url, title: name, noAd: true });
  },
};

/** Leaves out prizes with damaged options, and makes sure that names are texts, because the search reads them. */
const prizesIn = (response: ServerResponse<PrizeRecord[]>) =>
  listOf(response)
    ?.filter(({ cards }) => Array.isArray(cards ?? []))
    .map((prize) => ({ ...prize, name: textOf(prize.name) }));

/** Whether the server doesn't know the prize. Other errors say nothing about it. */
const isUnknown = ({ status = 0 }: ServerResponse) => [404, 410].includes(status);
