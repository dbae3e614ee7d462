import {
  catalogueRecord,
  dailyPrize,
  type Prize,
  prizeRecord,
  prizes,
  sweepstakes,
} from '../catalog/prizes';
import { refuse, type Values } from '../request';
import type { Routes } from '../routes';
import { perMember } from '../world';

/** Each member has a copy of the catalogue, so that tests can change it for one member only. */
export const catalogueOf = perMember(() => structuredClone({ prizes, sweepstakes }));

const isGear = ({ prize_type }: Prize) => prize_type === 'Gear';
const isCard = ({ prize_type }: Prize) => prize_type === 'Giftcard';

/** The catalogue of prizes, and the prize that the member has chosen. */
export function register(routes: Routes): void {
  routes.get('/api/v2/gift_cards', ({ visitor, params }) => {
    const limit = params.number('limit', 20);
    const start = (params.number('page', 1) - 1) * limit;
    const found = catalogueOf(visitor).prizes.filter((prize) => isWanted(prize, params));
    return inOrder(found, params.text('order', 'featured,redemption_count desc'))
      .slice(start, start + limit)
      .map(catalogueRecord);
  });

  routes.get('/api/v2/gift_cards/:id.json', ({ visitor, path }) => {
    const prize = catalogueOf(visitor).prizes.find(({ id }) => id === Number(path.id));
    return prize ? catalogueRecord(prize) : refuse(404, 'Couldn’t find this prize');
  });

  routes.post('/member/update.json', ({ member, params }) => {
    const { prize_id, prize_variant } = params.record('member').all;
    Object.assign(member.record, { prize_id, prize_variant });
  });

  const program = routes.under('/programs/:slug');
  program.get('/prizes.json', ({ visitor }) => catalogueOf(visitor).prizes.map(prizeRecord));
  program.get('/prizes/daily.json', () => dailyPrize);
  program.get('/prizes/onboarding2.json', ({ visitor, params }) => {
    const ids = params.list('ids', []).map(Number);
    const gear = catalogueOf(visitor).prizes.filter(isGear);
    return gear.filter(({ id }) => !ids.length || ids.includes(id)).map(prizeRecord);
  });

  routes.get('/api/v1/prize_collections/:name', ({ member, path: { name = '' } }) => {
    const known = catalogueOf(member);
    const inSizes = known.prizes.filter(({ sizes }) => sizes).map(prizeRecord);
    const collections: Record<string, object[]> = {
      Men: inSizes,
      Gear_Only_Females_ONBELITE: inSizes,
      Sweepstakes: [known.sweepstakes],
    };
    const hasGear = member.record.program_slug !== 'gleam-play';
    const forNewMembers = hasGear
      ? inSizes
      : known.prizes.filter(isCard).slice(0, 6).map(prizeRecord);
    const found = name.startsWith('onboarding') ? forNewMembers : collections[name];
    return found ? { prizes: found } : refuse(404, 'no such collection');
  });

  routes.control({
    name: 'change-price',
    section: 'Points and rewards',
    title: 'Change a price',
    fields: { card: prizes.filter(isCard).map(({ name }) => name), points: '55000' },
    run(member, values) {
      const card = findByName(catalogueOf(member).prizes, values.text('card'));
      const rate = values.number('points') / card.earn_points;
      for (const price of [card, ...(card.cards ?? [])]) {
        price.points = Math.round((price.points ?? 0) * rate);
        price.earn_points = Math.round(price.earn_points * rate);
      }
      return { [card.name]: card.earn_points };
    },
  });

  routes.control({
    name: 'remove-prize',
    section: 'Points and rewards',
    title: 'Remove a prize',
    // With a value such as 5, only the $5 version of the gift card is removed.
    fields: { prize: [...prizes, sweepstakes].map(({ name }) => name), value: '' },
    run(member, values) {
      const known = catalogueOf(member);
      const name = values.text('prize');
      const dollars = values.number('value', 0);
      if (name === sweepstakes.name) known.sweepstakes.end_at = new Date().toISOString();
      else if (dollars) {
        const card = findByName(known.prizes, name);
        card.cards = card.cards?.filter(({ price }) => price !== dollars);
      } else known.prizes.splice(known.prizes.indexOf(findByName(known.prizes, name)), 1);
      return { gone: dollars ? `${name} - $${dollars}` : name };
    },
  });
}

const findByName = (list: Prize[], wanted: string) =>
  list.find(({ name }) => name === wanted) ?? refuse(422, `there is no ${wanted}`);

function isWanted(prize: Prize, params: Values): boolean {
  return (
    isInScope(prize, params.text('scope', '')) &&
    prize.name.toLowerCase().includes(params.text('q', '').toLowerCase()) &&
    prize.earn_points >= params.number('min_points', 0) &&
    prize.earn_points <= params.number('max_points', Number.POSITIVE_INFINITY)
  );
}

/** A scope is "giftcards", "gear", or a provider as in "gear.fanatics" or "fanatics_carousel". */
function isInScope({ prize_type, provider }: Prize, scope: string): boolean {
  if (!scope) return true;
  if (scope === 'giftcards') return prize_type === 'Giftcard';
  if (scope === 'gear') return prize_type === 'Gear';
  return provider.toLowerCase() === scope.replace(/^gear\.|_carousel$/g, '').replaceAll('_', '');
}

/** Sorts by a list of fields such as "featured, redemption_count desc, points". */
function inOrder(list: Prize[], order: string): Prize[] {
  const keys = order.split(',').map((part) => {
    const [name = '', direction] = part.trim().split(' ');
    return { read: READ[name] ?? (() => 0), sign: direction === 'desc' ? -1 : 1 };
  });
  return list.toSorted((a, b) => {
    for (const { read, sign } of keys) {
      const difference = sign * (read(a) - read(b));
      if (difference) return difference;
    }
    return 0;
  });
}

const READ: Record<string, (prize: Prize) => number> = {
  featured: ({ featured }) => (featured ? 0 : 1),
  redemption_count: ({ redemption_count }) => redemption_count,
  popularity: ({ redemption_count }) => redemption_count,
  points: ({ points }) => points,
  price: ({ price }) => price,
};
