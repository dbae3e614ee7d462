import { dailyPrize, findPrize, type Prize, prizes, sweepstakes } from '../catalog/prizes';
import { refuse, type Values } from '../request';
import type { Routes } from '../routes';

const gear = prizes.filter(({ prize_type }) => prize_type === 'Gear');
const inSizes = gear.filter(({ sizes }) => sizes);
const giftCards = prizes.filter(({ prize_type }) => prize_type === 'Giftcard');
const collections: Record<string, (Prize | typeof sweepstakes)[]> = {
  Men: inSizes,
  Gear_Only_Females_ONBELITE: inSizes,
  Sweepstakes: [sweepstakes],
};

/** What points can be spent on, and what the member has set as a goal. */
export function register(routes: Routes): void {
  routes.get('/api/v2/gift_cards', ({ params }) => {
    const limit = params.number('limit', 20);
    const start = (params.number('page', 1) - 1) * limit;
    const found = prizes.filter((prize) => isWanted(prize, params));
    return inOrder(found, params.text('order', 'featured,redemption_count desc')).slice(
      start,
      start + limit,
    );
  });

  routes.get('/api/v2/gift_cards/:id.json', ({ path }) => {
    const id = Number(path.id);
    const prize = [dailyPrize, sweepstakes].find((other) => other.id === id) ?? findPrize(id);
    return prize ?? refuse(404, 'Couldn’t find this prize');
  });

  routes.post('/member/update.json', ({ member, params }) => {
    const { prize_id, prize_variant } = params.record('member').all;
    Object.assign(member.record, { prize_id, prize_variant });
    return { status: 'success' };
  });

  const program = routes.under('/programs/:slug');
  program.get('/prizes.json', () => prizes);
  program.get('/prizes/daily.json', () => dailyPrize);
  program.get('/prizes/onboarding2.json', ({ params }) => {
    const ids = params.list('ids', []).map(Number);
    return gear.filter(({ id }) => !ids.length || ids.includes(id));
  });

  routes.get('/api/v1/prize_collections/:name', ({ member, path: { name = '' } }) => {
    const hasGear = member.record.program_slug !== 'gleam-play';
    const forNewMembers = hasGear ? inSizes : giftCards.slice(0, 6);
    const found = name.startsWith('onboarding') ? forNewMembers : collections[name];
    return found ? { name, prizes: found } : refuse(404, 'no such collection');
  });
}

function isWanted(prize: Prize, params: Values): boolean {
  return (
    isInScope(prize, params.text('scope', '')) &&
    prize.name.toLowerCase().includes(params.text('q', '').toLowerCase()) &&
    prize.earn_points >= params.number('min_points', 0) &&
    prize.earn_points <= params.number('max_points', Number.POSITIVE_INFINITY)
  );
}

/** "giftcards", "gear", or a provider in one of the forms "gear.fanatics" and "fanatics_carousel". */
function isInScope({ prize_type, provider }: Prize, scope: string): boolean {
  if (!scope) return true;
  if (scope === 'giftcards') return prize_type === 'Giftcard';
  if (scope === 'gear') return prize_type === 'Gear';
  return provider.toLowerCase() === scope.replace(/^gear\.|_carousel$/g, '').replaceAll('_', '');
}

/** Orders as "featured, redemption_count desc, points" asks. */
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
