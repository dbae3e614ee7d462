/*
 * Turns short tables of gift cards and gear into the catalogue of prizes, once, when the module
 * loads. Each table has a builder, because providers keep their options in different fields:
 * giftCard fills cards, sizedGear fills sizes and shopGear fills variants. variantsOf hides that
 * difference from callers. catalogueRecord and prizeRecord give the two shapes in which a prize is
 * sent. The tables and sizesOf have to stand above prizes, since the builders use them at once.
 */
import { SAMPLE_PICTURES } from '../../src/devtools/samples/sampleData';

/**
 * One option of a prize. Gift cards differ by price, sized gear by size, and gear of web shops by
 * up to three options, with an id and a title of its own.
 */
export interface Variant {
  id?: number;
  sku: string;
  price: number;
  /**
   * Set only for gift cards, as the price times 100. It is not the same as earn_points: a $25 card
   * has 2500 here and 225000 there.
   */
  points?: number;
  earn_points: number;
  size?: string;
  title?: string;
  option1?: string;
  option2?: string;
  option3?: string;
}

/**
 * A prize uses at most one of cards, sizes and variants. A gift card with a single value has none
 * of them.
 */
export interface Prize {
  id: number;
  name: string;
  short_name: string;
  prize_type: 'Giftcard' | 'Gear';
  template: 'giftcard' | 'gear';
  provider: string;
  provider_id: string;
  image: string;
  description: string;
  price: number;
  points: number;
  earn_points: number;
  redemption_count: number;
  featured: boolean;
  active: boolean;
  disclaimer?: string;
  terms?: string;
  cards?: Variant[];
  variants?: Variant[];
  sizes?: Variant[];
  all_images?: { src: string; variant_ids: number[] }[];
  /**
   * For gear, this holds the very same array as sizes or variants, so a change to one shows in the
   * other. It is empty for gift cards.
   */
  provider_data: { variants?: Variant[]; sizes?: Variant[] };
  purchase_link?: string;
}

/**
 * A $5 card costs 45000 points.
 */
export const POINTS_PER_DOLLAR = 9000;

/** A gift card with its values in dollars. */
type Card = [
  id: number,
  code: string,
  name: string,
  about: string,
  prices: number[],
  orders: number,
];

/**
 * Prices go from low to high, because giftCard takes the first as the price of the prize. Codes
 * contain a "B", which giftCard swaps to get the sku. The order counts all stay above those of the
 * smaller brands, which start at 600.
 */
const cards: Card[] = [
  [
    75028,
    'B100528',
    'Everything Store',
    'Millions of things, at your door.',
    [5, 10, 25, 50],
    9120,
  ],
  [75014, 'B318206', 'Corner Bean Coffee', 'Coffee, tea and the good cookies.', [5, 10, 25], 6410],
  [75011, 'B204417', 'Riverbank Books', 'Books, games and stationery.', [5, 25], 2280],
  [75031, 'B100531', 'Pixel Play', 'Games and extras for your phone.', [5, 10, 15, 25], 5875],
  [75032, 'B100532', 'Big Square Pizza', 'Hot, square and on its way.', [5, 10, 20], 4320],
  [75033, 'B100533', 'Lantern Movies', 'Two seats and a bucket of popcorn.', [5, 15, 30], 3010],
  [75034, 'B100534', 'Green Aisle Market', 'Groceries for a week or a snack.', [5, 25, 50], 3985],
  [75035, 'B100535', 'Streamline TV', 'Films and series at home.', [5, 15, 30], 2740],
  [75036, 'B100536', 'Taco Meridian', 'Tacos until the line ends.', [5, 10], 2105],
  [75037, 'B100537', 'Wheelhouse Rides', 'A ride across town, or three.', [5, 10, 25], 1890],
  [75038, 'B100538', 'Fanatics', 'Gear of the team you love.', [5, 25, 50], 3555],
  [75039, 'B100539', 'Nook & Hearth', 'Everything for your home.', [25, 50, 100], 640],
];

/** Smaller brands, the most popular first: "name|description". */
const smallerBrands = [
  'Paper Lantern Noodles|Noodles, broth and a soft egg.',
  'Summit Outfitters|Boots, tents and good socks.',
  'Little Fox Toys|Toys that last a childhood.',
  'Harbor Fish House|Caught this morning.',
  'Velvet Hour Spa|An hour that is only yours.',
  'Copper Kettle Tea|Forty teas and one kettle.',
  'Maple Street Hardware|Paint, screws and advice.',
  'Second Serve Tennis|Rackets, balls and strings.',
  'Moonbeam Records|New vinyl and old favourites.',
  'Sunny Side Diner|Breakfast until four.',
  'Bluebell Flowers|Flowers for no reason.',
  'Trailhead Bikes|Tune-ups and two wheels.',
  'Snapdragon Games|Board games for every table.',
  'Golden Crust Bakery|Bread while it is warm.',
  'Cloud Nine Mattress|Sleep on it.',
  'Pinewood Cinema|A screen as big as a barn.',
  'Happy Paws Pets|Treats for those who sit.',
  'Northern Lights Candles|They smell of snow and pine.',
  'Quick Stitch Tailors|It fits again.',
  'Blue Door Bistro|A small menu, done well.',
  'Open Mic Coffee|Coffee with a stage.',
  'Orchard Lane Grocer|Fruit with a name.',
  'Tin Roof Barbecue|Smoked for fourteen hours.',
  'Iron Horse Gym|A month of lifting.',
  'Wild Plum Preserves|Summer in a jar.',
  'Crescent Moon Yoga|Stretch, breathe, repeat.',
  'Stone Bridge Art|Paints, brushes and canvas.',
  'Foxglove Skincare|Three steps and done.',
  'Twin Rivers Kayak|An afternoon on the water.',
  'Old Mill Chocolate|Dark, milk and salted.',
];

/**
 * Id and code come from the place in the list, so the first brand is 75100 with B100610. A brand
 * added in the middle would shift the ids of all that follow, while one at the end changes
 * nothing.
 */
const smallerCards = smallerBrands.map((brand, index): Card => {
  const [name = '', about = ''] = brand.split('|');
  // Each third card is as popular as the one before it.
  const orders = 600 - 15 * (index - (index % 3 === 2 ? 1 : 0));
  // The first three brands have 600, 585 and 585 orders, then come 555, 540 and 540. The equal
  // pairs show what sorting by popularity does with a tie.
  return [
    75100 + index,
    `B1006${10 + index}`,
    name,
    about,
    index % 2 ? [5, 25] : [5, 10, 25],
    orders,
  ];
});

/** Gear in several sizes at the same price. */
type Gear = [
  id: number,
  name: string,
  about: string,
  price: number,
  sizes: string[],
  orders: number,
];

/**
 * Picks the fifth entry. gearRecord leaves the sizes out, so sizedGear and shopGear read them
 * here.
 */
const sizesOf = ([, , , , sizes]: Gear) => sizes;

const SIZES = ['S', 'M', 'L', 'XL', '2XL'];

const fanatics: Gear[] = [
  [76001, 'Home Team Hoodie', 'Heavy cotton with the crest on the chest.', 49.99, SIZES, 1210],
  [76002, 'Sideline Cap', 'Curved brim, one size fits most.', 24.99, ['One size'], 1985],
  [76003, 'Classic Jersey', 'The jersey of the season, light and quick to dry.', 89.99, SIZES, 930],
  [76004, 'Winter Knit Hat', 'Double knit with a pompom.', 22.99, ['One size'], 1120],
  [
    76005,
    'Stadium Blanket',
    'Fleece on one side, the crest on the other.',
    29.99,
    ['One size'],
    705,
  ],
  [76006, 'Warm-up Jacket', 'Full zip, brushed inside.', 74.99, SIZES, 410],
];

/** Shirts that are printed on demand, in several styles and sizes. */
const prints: Gear[] = [
  [76101, 'Born on Game Day Tee', 'Printed for you.', 24.99, ['S', 'M', 'L', 'XL'], 860],
  [76102, 'My Weekend Is Booked Tee', 'Printed for you.', 24.99, ['S', 'M', 'L', 'XL'], 655],
  [76103, 'Loud Section Tee', 'Printed for you.', 26.99, ['S', 'M', 'L', 'XL'], 540],
];

/** Gear of a web shop whose only option is the size. */
const ballpark: Gear[] = [
  [76201, 'Seventh Inning Cap', 'Washed cotton with a leather strap.', 27, ['One size'], 320],
  [76202, 'Old Ballpark Tee', 'A park that is gone, on a shirt that stays.', 29, SIZES, 275],
];

/**
 * Brunch Club has its cards removed, so variantsOf gives an empty list and the catalogue shows
 * null. Printed shirts get two variants per size from printed, while ballpark gear gets one, with
 * the size as its first option.
 */
export const prizes: Prize[] = [
  ...[...cards, ...smallerCards].map(giftCard),
  // A gift card that doesn't come in several values.
  {
    ...giftCard([75040, 'B100540', 'Sunday Brunch Club', 'Eggs, any way.', [], 35]),
    cards: undefined,
  },
  ...fanatics.map((gear) => sizedGear(gear)),
  ...prints.map((gear) => shopGear(gear, 'FanPrint', printed)),
  ...ballpark.map((gear) =>
    shopGear(gear, 'PeanutsAndCrackerJacks', (size) => [{ option1: size }]),
  ),
];

/**
 * The giveaway shows the picture of the gift card with the same code.
 */
const everythingCard = brandImage('B100528');

/**
 * The daily giveaway. Its entry is free for members who have earned enough points that day. Drawings have
 * their own ids, so this is also the id of a gift card.
 */
export const dailyPrize = {
  id: 75028,
  title: '$25 Everything Store Gift Card',
  name: '$25 Everything Store Gift Card',
  short_name: 'Everything Store',
  prize_type: 'Sweepstakes',
  template: 'giftcard',
  image: { large: everythingCard, medium: everythingCard },
  description: 'One of you gets it tonight.',
  award_daily_points: 5000,
  points: 5000,
  price: 25,
} as const;

/** A drawing that members enter with points, as often as they like. */
export const sweepstakes = {
  id: 75011,
  title: 'Front Row For Two',
  name: 'Front Row For Two',
  prize_type: 'Sweepstakes',
  template: 'gear',
  image: {
    large: `${SAMPLE_PICTURES}/contests/signed-jersey/large.jpg`,
    medium: `${SAMPLE_PICTURES}/contests/signed-jersey/medium.jpg`,
  },
  description: 'Two seats in the front row, the trip and a night at the hotel.',
  disclaimer: 'No purchase necessary. Open to members of 18 years and older.',
  points: 1000,
  end_at: '2030-12-31T23:59:59.000Z',
};

/**
 * Looks only among prizes. Drawings are not in that list, so 75028 gives the gift card and never
 * the giveaway, and 75011 gives the card of the bookshop, not the sweepstakes.
 */
export const findPrize = (id: number) => prizes.find((prize) => prize.id === id);

/** A prize as the catalogue lists it. The options of gear are not part of it. */
export const catalogueRecord = (prize: Prize) => ({
  active: prize.active,
  // A gift card has one picture in several sizes.
  all_images: prize.all_images ?? { '300w-326ppi': prize.image },
  cards: prize.cards ?? null,
  countries: ['US'],
  country: 'US',
  description: prize.description,
  disclaimer: prize.disclaimer ?? null,
  dynamo_last_synced_at: null,
  id: prize.id,
  image: prize.image,
  max: null,
  min: null,
  name: prize.name,
  points: prize.points,
  price: prize.price,
  prize_id: prizeIdOf(prize),
  provider: prize.provider,
  provider_id: prize.provider_id,
  redemption_count: prize.redemption_count,
  short_name: prize.short_name,
  sku: null,
  tango_card_availability: null,
  template: prize.template,
  terms: prize.terms ?? null,
  variant: null,
});

/** A prize as collections and the lists for new members have it, with all its options. */
export const prizeRecord = ({ featured, redemption_count, ...prize }: Prize) => prize;

/** Each prize has a second id. Orders contain both. */
export const prizeIdOf = ({ id }: { id: number }) => id + 400_000;

/** All options of a prize. Their field depends on the provider. */
export const variantsOf = (prize: Prize) => prize.cards ?? prize.sizes ?? prize.variants ?? [];

/**
 * Pictures have lower-case names: B100528 leads to b100528-300w-326ppi.png.
 */
function brandImage(code: string): string {
  return `${SAMPLE_PICTURES}/images/brands/${code.toLowerCase()}-300w-326ppi.png`;
}

/**
 * The prize itself carries the lowest value, and each entry of cards its own. All values of a card
 * share one sku, B100528 becoming U100528, so only the price tells them apart.
 */
function giftCard([id, code, name, about, prices, redemption_count]: Card): Prize {
  // The fallback is for a card without a list of values, which then costs $5.
  const cheapest = prices[0] ?? 5;
  return {
    id,
    name: `${name} Gift Card`,
    short_name: name,
    prize_type: 'Giftcard',
    template: 'giftcard',
    provider: 'TangoCard',
    provider_id: code,
    image: brandImage(code),
    description: about,
    price: cheapest,
    points: cheapest * POINTS_PER_DOLLAR,
    earn_points: cheapest * POINTS_PER_DOLLAR,
    redemption_count,
    featured: id === 75028,
    active: true,
    disclaimer: `${name} is not a sponsor of these rewards. Its name and logo belong to it.`,
    terms:
      'The card never runs out. It cannot be exchanged for cash, except where the law says so.',
    cards: prices.map((price) => ({
      price,
      points: price * 100,
      earn_points: price * POINTS_PER_DOLLAR,
      sku: code.replace('B', 'U'),
    })),
    provider_data: {},
  };
}

/**
 * The fields that all gear has in common. The gap in the pattern skips the sizes, which each
 * caller adds in the form of its provider. Rounding keeps the points whole, as prices such as
 * 49.99 have no exact binary form: that one gives 449910.
 */
function gearRecord([id, name, about, price, , redemption_count]: Gear, provider: string): Prize {
  return {
    id,
    name,
    short_name: name,
    prize_type: 'Gear',
    template: 'gear',
    provider,
    provider_id: `G${id}`,
    image: `${SAMPLE_PICTURES}/images/gear/${id}.png`,
    description: about,
    price,
    points: Math.round(price * POINTS_PER_DOLLAR),
    earn_points: Math.round(price * POINTS_PER_DOLLAR),
    redemption_count,
    featured: false,
    active: true,
    provider_data: {},
    purchase_link: `${SAMPLE_PICTURES}/shop/${id}`,
  };
}

function sizedGear(gear: Gear): Prize {
  const record = gearRecord(gear, 'Fanatics');
  const { id, price, earn_points } = record;
  // Size is the only difference here, so price and points are repeated. The sku joins id and size,
  // as in F76001-S.
  const sizes = sizesOf(gear).map((size) => ({ size, price, earn_points, sku: `F${id}-${size}` }));
  return { ...record, sizes, provider_data: { sizes } };
}

type Options = Pick<Variant, 'option1' | 'option2' | 'option3'>;

/** The options of a shirt in one size: each style. */
function printed(size: string): Options[] {
  // Style comes first and size last, which is also their order in the title: "Classic Tee / Black
  // / S". The colour is fixed, so a shirt has two variants per size.
  return ['Classic Tee', 'Premium Tee'].map((style) => ({
    option1: style,
    option2: 'Black',
    option3: size,
  }));
}

/** Gear of a web shop. Each variant has up to three options. */
function shopGear(gear: Gear, provider: string, optionsIn: (size: string) => Options[]): Prize {
  // The points in this record follow the plain rate. The result below replaces them, while the
  // price in dollars stays.
  const record = gearRecord(gear, provider);
  const earn_points = Math.round(shopPoints(record.price, provider));
  // Variants are listed size by size and numbered through. Shirt 76101 has four sizes in two
  // styles, so its eight variants get the ids 7610100 to 7610107 and the skus P76101-0 to
  // P76101-7. Reordering the sizes or styles would give these ids to other variants. Options that
  // are not set are left out of the title.
  const variants = sizesOf(gear)
    .flatMap((size) => optionsIn(size).map((options) => ({ ...options, size })))
    .map((variant, index) => ({
      ...variant,
      id: record.id * 100 + index,
      title: [variant.option1, variant.option2, variant.option3].filter(Boolean).join(' / '),
      price: record.price,
      earn_points,
      sku: `P${record.id}-${index}`,
    }));
  // The spread comes first, so that the shop's points win over those of the record. One picture
  // serves all variants, so it lists each of their ids.
  return {
    ...record,
    points: earn_points,
    earn_points,
    variants,
    all_images: [{ src: record.image, variant_ids: variants.map(({ id }) => id) }],
    provider_data: { variants },
  };
}

/** Printing costs the same for each shirt. */
function shopPoints(price: number, provider: string): number {
  // A printed shirt for $24.99 is 224910 points at the plain rate, and 0.7 * 224910 + 10000 =
  // 167437 here. Ballpark gear keeps the plain rate: $27 is 243000.
  const points = price * POINTS_PER_DOLLAR;
  return provider === 'FanPrint' ? 0.7 * points + 10_000 : points;
}
