/*
 * Serves a feed, promotions, winner lists and simple web pages from constants that are built once,
 * when the module loads. Articles become news items, which are mixed with posts and other app
 * parts into one list; the feed route cuts pages out of it, and the lookup routes search it by id.
 * One list of winners feeds both tile routes and two of the promotions. The handlers only read
 * these constants, and none looks at the program's slug, so each program gets the same content.
 */
import { SAMPLE_PICTURES } from '../../src/devtools/samples/sampleData';
import { articles } from '../catalog/articles';
import { findPrize, type Prize, prizes } from '../catalog/prizes';
import { refuse } from '../request';
import type { Routes } from '../routes';
import { simplePage } from '../simplePage';
import { HOUR } from '../time';

/** The news feed, the promotions and the web pages that they link to. */
export function register(routes: Routes): void {
  routes.get('/content.json', ({ params }) => {
    const size = params.number('per_page', 20);
    // Pages count from 1. Page 3 with 20 per page starts at 40 and returns items 40 to 59; a page
    // past the end gives an empty list, as slice does not fail there.
    const start = (params.number('page', 1) - 1) * size;
    return items.slice(start, start + size);
  });
  routes.get(
    '/content/show/:id.json',
    ({ path }) => items.find(({ id }) => String(id) === path.id) ?? refuse(404, 'no such content'),
  );

  const program = routes.under('/programs/:slug');
  program.get('/promos/promos.json', () => ({ promos, notices }));
  program.get(
    '/promos/show.json',
    ({ params }) =>
      promos.find(({ id }) => id === params.number('id')) ?? refuse(404, 'no such promo'),
  );
  program.get('/tiles/winners', () => winners);
  program.get('/tiles/redemptions.json', () => winners);

  // The web pages that articles and prizes link to.
  routes.get('/articles/:id', ({ path }) => {
    // An unknown id still gets a readable page here, unlike the JSON route above, which refuses
    // with 404.
    const item = items.find(({ id }) => String(id) === path.id);
    return simplePage(item?.title ?? 'Sorry', item?.description ?? 'This article is gone.');
  });
  routes.get('/shop/:id', ({ path }) => {
    const prize = findPrize(Number(path.id));
    return simplePage(prize?.name ?? 'Sorry', prize?.description ?? 'This is sold out.');
  });

  // Twenty openings appear at each full hour, and are then taken one after another.
  routes.get('/member/elite_openings', () => ({
    openings: Math.max(3, 20 - Math.floor(new Date().getMinutes() / 3)),
  }));
}

/**
 * The defaults that each kind of item spreads first and then overrides, so that a field without a
 * value is sent as null instead of being left out.
 */
const plainItem = {
  source: null,
  title: null,
  description: '',
  link: null,
  image: null,
  html: null,
  config: null,
};

/**
 * The ids run from 6001 in the order of the catalog, and the link and picture names are derived
 * from them. Moving an article therefore changes its address, and a post below links to 6001
 * directly.
 */
const news = articles.map(([title, domain, author, paragraphs, icon], index) => {
  const id = 6001 + index;
  return {
    ...plainItem,
    id,
    template: 'news',
    source: index % 3 ? 'news' : 'ap_articles',
    title,
    description: paragraphs.join('\n'),
    link: `${SAMPLE_PICTURES}/articles/${id}`,
    image: `${SAMPLE_PICTURES}/news/${id}${icon ? `-${icon}` : ''}.jpg`,
    image_aspect_ratio: 0.6,
    domain,
    author,
  };
});

/**
 * Posts have html instead of a title and description. Only the Instagram ones get a picture, named
 * after the id: the second entry is 7102 and uses 7102.jpg.
 */
const posts = [
  [
    'twitter',
    `Doors open at six. Come early, the <b>first 500</b> get a scarf. <a href="${SAMPLE_PICTURES}/articles/6001">See how it went last time</a>`,
  ],
  ['instagram', '<p>Practice, snow, hot chocolate. In this order.</p><p>#earlybirds</p>'],
  ['twitter', 'Who was your player of the game? 🏒 Tell us below.'],
  [
    'instagram',
    '<p>Forty rolls, four boards, one winner: <a href="http//gamedaily.example/chess">the bakery league</a>.</p>',
  ],
].map(([source, html], index) => ({
  ...plainItem,
  id: 7101 + index,
  template: source === 'twitter' ? 'twitter_post' : 'instagram',
  source,
  html,
  image: source === 'instagram' ? `${SAMPLE_PICTURES}/news/${7101 + index}.jpg` : null,
}));

/**
 * The part is spread last, so its title and config replace the nulls of plainItem. The final entry
 * has no template key at all, so the feed also contains an item of no known kind.
 */
const parts = [
  { template: 'promo_slider', title: 'Good to know' },
  {
    template: 'message_flow',
    title: 'Your first week',
    config: {
      message_template_id: 84,
      title: 'Your first week',
      description: 'What we sent you so far.',
    },
  },
  { template: 'schedule_carousel' },
  { template: 'roster_carousel' },
  { template: 'orbexa_carosel' },
  { template: 'feed_player' },
  { template: 'standings_season' },
  { template: 'custom_component', config: { route: 'winners' } },
  { title: 'This one has lost its template' },
].map((part, index) => ({ ...plainItem, id: 7001 + index, ...part }));

/** Every third article is followed by another kind of item. */
const others = [parts, posts].flat();
const items = news.flatMap((item, index) => {
  // Articles at index 1, 4, 7 and so on take others[0], others[1], others[2]: the parts come
  // first, then the posts. Once others is used up, the lookup gives undefined and the article
  // stands alone. Too few articles would leave the last posts out of the feed.
  const other = index % 3 === 1 ? others[(index - 1) / 3] : undefined;
  return other ? [item, other] : [item];
});

const names = ['Robin T.', 'Sam K.', 'Alex P.', 'Jordan M.', 'Casey W.', 'Devon R.', 'Jamie L.'];

/**
 * The wins lie 2, 9, 16 and up to 44 hours before the module was loaded, newest first. The prizes
 * are taken from every second place, 1, 3, 5 and so on.
 */
const winners = names.map((name, index) => ({
  name,
  avatar: `${SAMPLE_PICTURES}/avatars/${index}.png`,
  created_at: new Date(Date.now() - (index * 7 + 2) * HOUR).toISOString(),
  prize: shortPrize(prizes[index * 2 + 1]),
}));

/**
 * The default of an empty object covers a catalog that is shorter than the names need; the prize's
 * fields are then undefined and JSON leaves them out.
 */
function shortPrize({ name, short_name, image }: Partial<Prize> = {}) {
  return { name, title: name, short_name, image };
}

const plainPromo = { subtitle: '', title: '', body: '', goto: '', call_to_action: '', data: [] };

const promos = [
  {
    ...plainPromo,
    id: 14,
    template: 'base',
    subtitle: 'Invite friends',
    title: 'Give a gift card, get one too',
    body: 'You earn 45,000 points when a friend earns the first gift card.',
    image: { large: `${SAMPLE_PICTURES}/promos/invite.png` },
    goto: 'inviteFriends',
    call_to_action: 'Invite a friend',
  },
  { ...plainPromo, id: 15, template: 'winners', data: winners },
  {
    ...plainPromo,
    id: 16,
    template: 'base',
    subtitle: 'New games',
    title: 'Play today, earn today',
    body: 'Fresh apps are waiting. Each of them pays every day that you use it.',
    image: { large: `${SAMPLE_PICTURES}/promos/games.png` },
    goto: 'playGames',
    call_to_action: 'Find a game',
  },
  { ...plainPromo, id: 17, template: 'recent_redemptions', data: winners },
  {
    ...plainPromo,
    id: 18,
    template: 'testimonials',
    data: [
      { name: 'Jamie L.', comment: 'My coffee has been free since March.' },
      { comment: 'I play anyway. Now I get something for it.' },
    ],
  },
];

const notices = [
  {
    subtitle: 'Did you know?',
    title: 'Five days in a row pay more',
    body: 'Reach your daily goal every day and the bonus grows.',
    goto: 'points',
    call_to_action: 'See my streak',
  },
  {
    subtitle: 'Almost there',
    title: 'Your apps have goals',
    body: 'Reach a level or finish a puzzle, and each goal pays on top of the daily points.',
    goto: 'myapps',
    call_to_action: 'See my apps',
  },
];
