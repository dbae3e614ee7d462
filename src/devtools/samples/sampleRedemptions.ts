/*
 * Builds gift card orders in the shape of server records: a list of claims, each with its order
 * inside, and one declined order. Two short card descriptions feed a chain of functions, in which
 * claimedCard calls order and order calls prize. The declined order starts as an ordinary one too,
 * then loses some keys and has others overwritten. Everything is computed when the module loads,
 * so the constants that the functions read must stand above the first call.
 */
import { SAMPLE_PICTURES, SampleMember, SamplePII } from './sampleData';

/** Sample orders: two claimed gift cards and one declined order. */

interface Card {
  prizeId: number;
  name: string;
  /**
   * One letter followed by digits. order cuts off the letter for gift_card_id, so 'B204417' gives
   * 204417, and puts the lower-case form into the picture's file name.
   */
  providerId: string;
  sku: string;
  max: number;
  /**
   * HTML, copied into the order, its data and the claim.
   */
  instructions: string;
}

const books: Card = {
  prizeId: 75011,
  name: 'Riverbank Books Gift Card',
  providerId: 'B204417',
  sku: 'U204417',
  max: 500,
  instructions:
    '<p>Your card is good for everything on our shelves: books, games, stationery and a slice of cake in the reading room.</p><h3>Online</h3><ol><li>Open your card with the link above.</li><li>Put what you like into your basket and choose "Pay".</li><li>Enter the number and the PIN of the card and press "Apply".</li></ol><h3>In a shop</h3><ol><li>Open your card on your phone.</li><li>Show the barcode at the counter before you pay.</li></ol><p>What you do not spend stays on the card. It never runs out and has no fees. Lost cards can be replaced when you still have the link. The card cannot be exchanged for cash except where the law says so.</p><h3>Good to know</h3><ul><li>You can use up to 10 cards for one order.</li><li>Orders by post are free from $25 on, whatever you pay them with.</li><li>What you send back is paid to the card it was bought with.</li></ul><p>Do you have a question about your card? Write to <a href="https://cards.example.com/help">our help page</a> or ask at any counter. Please keep the link until you have spent everything: we can only find a card by its link, never by the name of the person who got it.</p>',
};

const coffee: Card = {
  prizeId: 75014,
  name: 'Corner Bean Coffee Gift Card',
  providerId: 'B318206',
  sku: 'U318206',
  max: 2000,
  instructions:
    '<ol><li>Open the Corner Bean app or website and sign in.</li><li>Choose "Add a gift card" in your wallet.</li><li>Enter the claim code and press "Add".</li></ol><p>The amount is there for your next order at once. Cards cannot be reloaded or sent back.</p><p>You can also read the code out at the counter, in all shops. Coffee, tea and food can be paid with it, deposits on cups cannot. The card does not run out. Please do not share the code before you have added it.</p>',
};

const ORDERED_AT = '2021-02-20T14:06:51.000-08:00';
/**
 * The same instant as createdAt in the api_response, which is written in UTC: 09:30:12 at -08:00
 * is 17:30:12.
 */
const FULFILLED_AT = '2021-02-22T09:30:12.000-08:00';

/**
 * One card of each kind: the first has a link and no token, the second a claim code and no link.
 */
export const SampleClaimedGiftCards = [
  claimedCard(310442, books, {
    confirmation_number: 'RA210222-4418203-71',
    gift_card_url: 'https://cards.example.com/redeem/5f0c2d81-93b7-4e6a-8d14-c7a20b9e63f5',
  }),
  claimedCard(309870, coffee, {
    confirmation_number: 'RA210222-4417765-30',
    gift_card_token: 'CBXK-7T2M9Q-4HDR',
  }),
];

/**
 * Takes two keys out, so that the declined order lacks them altogether. The rest is a new object,
 * but its prize is still the nested one that order built, so provider_data needs a step of its
 * own.
 */
const { fraud_detail, gift_card_id, ...ordinaryOrder } = order(288104, coffee);
const { countries, ...providerData } = ordinaryOrder.prize.provider_data;
/**
 * Shorter than the data that order builds: it has no country, name, image or instructions, among
 * others.
 */
const variant = {
  price: 5,
  points: 45000,
  earn_points: 45000,
  sku: coffee.sku,
  bonus_ids: [],
  rebate_discount: 0,
  vendor: 'TangoCard',
};

/**
 * The spread comes first because later keys win: the member's name and address replace empty
 * strings, and the status fields replace those of a fulfilled order. prize has its own spread, so
 * that only provider_data and variant change in it.
 */
export const SampleRedemption = {
  ...ordinaryOrder,
  first_name: SamplePII.first_name,
  last_name: SamplePII.last_name,
  address: SamplePII.address,
  city: SamplePII.city,
  state: SamplePII.state,
  zip: SamplePII.zip,
  phone_number: '6025550142',
  latitude: 33.4484,
  longitude: -112.074,
  status_cd: 8,
  status: 'Rejected',
  friendly_status: {
    status: 'Declined',
    notes: 'If you have questions please contact support in app.',
  },
  featured_title: `${SamplePII.first_name} got a ${coffee.name}!`,
  confirmation_number: null,
  player_revenue: 0,
  fulfilled_at: null,
  instructions: null,
  data: variant,
  prize: { ...ordinaryOrder.prize, provider_data: providerData, variant },
};

/**
 * Wraps an order in a claim with the provider's request and answer. The order's id is the claim's
 * id less 20000, so claim 310442 belongs to redemption 290442.
 */
function claimedCard(
  id: number,
  card: Card,
  claim: { confirmation_number: string; gift_card_url?: string; gift_card_token?: string },
) {
  // A field left out of claim becomes null here, and each && below keeps that null: no token means
  // no label and no encrypted_token, no link means no encrypted_card_url.
  const { gift_card_url = null, gift_card_token = null, confirmation_number } = claim;
  const token_label = gift_card_token && 'Claim Code';
  // order sets these three gift card fields to null, so its spread has to come before them.
  const redemption = {
    ...order(id - 20000, card),
    gift_card_token_label: token_label,
    gift_card_token,
    gift_card_url,
  };
  const emailSubject = `Your ${card.name} is here`;
  const message = `Thank you for playing with us! Enjoy your ${card.name} and come back soon for the next one.`;
  const attributes = {
    id,
    created_at: FULFILLED_AT,
    updated_at: FULFILLED_AT,
    player_id: SampleMember.player_id,
    redemption_id: redemption.id,
    confirmation_number,
    api_request: {
      amount: 5,
      emailSubject,
      externalRefID: `gc-${id}`,
      message,
      sendEmail: false,
      utid: card.sku,
    },
    api_response: {
      referenceOrderID: confirmation_number,
      externalRefID: `gc-${id}`,
      amountCharged: { value: 5, currencyCode: 'USD', total: 5 },
      denomination: { value: 5, currencyCode: 'USD' },
      utid: card.sku,
      rewardName: card.name,
      sender: { firstName: '', lastName: '', email: '' },
      recipient: { email: '', firstName: '', lastName: '' },
      emailSubject,
      message,
      sendEmail: false,
      status: 'COMPLETE',
      createdAt: '2021-02-22T17:30:12.000Z',
    },
    claim_expires_at: '2021-03-08T09:30:12.000-08:00',
    claim_status: 'claimed',
    sku: card.sku,
    amount: '5.0',
    redemption_instructions: card.instructions,
    token_label,
    encrypted_token: gift_card_token && '3b9f'.repeat(84),
    encrypted_pin: null,
    encrypted_card_url: gift_card_url && 'a07c5'.repeat(90),
    redemption,
  };
  // The fields appear twice, under attributes and at the top. The copy is shallow: redemption is
  // one object reached both ways, while a new value for a top-level field does not reach
  // attributes.
  return { attributes, ...attributes };
}

/**
 * Builds a fulfilled order for a $5 card. The price is a number in data and prize, but the string
 * '5.0' on the order itself.
 */
function order(id: number, card: Card) {
  const image = `${SAMPLE_PICTURES}/images/brands/${card.providerId.toLowerCase()}-300w-326ppi.png`;
  // One object serves as the order's data and as the variant of its prize.
  const data = {
    country: 'US',
    sku: card.sku,
    price: 5,
    points: 45000,
    earn_points: 45000,
    discounted: true,
    original_points: 45000,
    image,
    name: `${card.name} - $5`,
    bonus_ids: [],
    rebate_discount: 0,
    vendor: 'TangoCard',
    instructions: card.instructions,
  };
  return {
    id,
    created_at: ORDERED_AT,
    updated_at: FULFILLED_AT,
    redeemable_id: card.prizeId,
    redeemable_type: 'Prize',
    member_id: SampleMember.id,
    notes: null,
    points: 45000,
    first_name: '',
    last_name: '',
    address: '',
    city: '',
    state: '',
    zip: '',
    size: null,
    color: null,
    order_notes: null,
    data,
    additional_points: null,
    date_ordered: null,
    estimated_delivery: null,
    tracking_id: null,
    status_cd: 2,
    prize_type: 'Giftcard',
    price: '5.0',
    featured: false,
    featured_title: '',
    admin_id: null,
    sku: card.sku,
    product_url: null,
    product_title: card.name,
    total_price: '5.0',
    discount_price: null,
    provider_cd: 1,
    shipping_info: null,
    tracking: null,
    account: null,
    exported_at: null,
    device_id: null,
    bonus_ids: null,
    date_shipped: null,
    provider_status: null,
    provider_status_date: null,
    shipping_provider: null,
    provider_data: null,
    sales_tax: null,
    shipping_cost: null,
    discount: null,
    discount_notes: null,
    fulfilled_at: FULFILLED_AT,
    enable_gift_card_claim: true,
    gift_card_token_label: null,
    status_last_changed_at: FULFILLED_AT,
    refunded_at: null,
    refunded_points: null,
    fraud_detail: null,
    gift_card_id: Number(card.providerId.slice(1)),
    date: '2021-02-20',
    prize: prize(card, image, data),
    status: 'Order Fulfilled',
    message: null,
    friendly_status: {
      status: 'Reward Fulfilled',
      notes:
        'Good things come to those who wait! Please allow up to 7 to 14 business days for your gift card.',
    },
    editable: false,
    phone_number: '',
    gift_card_token: null,
    gift_card_url: null,
    instructions: card.instructions,
  };
}

function prize<Variant>(card: Card, image: string, variant: Variant) {
  // Needs '300w-326ppi' in the picture's name; without it, replace would return the same address
  // for every size. For the books card, '80w-326ppi' gives b204417-80w-326ppi.png.
  const imageAt = (size: string) => image.replace('300w-326ppi', size);
  const sizes = ['80w', '130w', '200w', '278w', '300w', '1200w'].map((width) => `${width}-326ppi`);
  // In cards, a dollar is 100 points and 9000 earn_points, so $25 makes 2500 and 225000. The
  // aspect ratio is 640 / 408, rounded.
  return {
    id: card.prizeId,
    program_id: null,
    name: card.name,
    points: 45000,
    member_id: null,
    prize_type: 'Giftcard',
    price: 5,
    quest_id: null,
    stripe_id: null,
    award_daily_points: null,
    provider: 'TangoCard',
    provider_id: card.providerId,
    provider_data: {
      template: 'giftcard',
      min: 0.01,
      max: card.max,
      cards: [
        { price: 5, points: 500, earn_points: 45000, sku: card.sku },
        { price: 25, points: 2500, earn_points: 225000, sku: card.sku },
      ],
      image,
      all_images: Object.fromEntries(sizes.map((size) => [size, imageAt(size)])),
      disclaimer: `<p>The ${card.name} is issued by its merchant, who is no sponsor of this app.</p>`,
      terms: '<p>Treat this card like cash. It has no value until it is activated.</p>',
      countries: ['US'],
    },
    image,
    original_image: image,
    image_aspect_ratio: 1.57,
    image_width: 640,
    image_height: 408,
    sale_price: null,
    provider_availability: 'In Stock',
    previous_price: null,
    price_last_updated_at: null,
    short_name: card.name.replace(' Gift Card', ''),
    earn_points: 45000,
    variant,
  };
}
