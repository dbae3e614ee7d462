import { SAMPLE_PICTURES } from '../../src/devtools/samples/sampleData';
import { SampleBonusMessage, SampleMessages } from '../../src/devtools/samples/sampleMessages';
import { hasYears } from '../newMember';
import { nextId } from '../nextId';
import { refuse } from '../request';
import type { Call, Routes } from '../routes';
import { DAY, isPast, moveTimes } from '../time';
import { type Member, perMember, type World } from '../world';
import { addBonus, type Bonus, findBonus } from './bonuses';
import { caller } from './caller';

/** A message with the fields that the sandbox itself reads. Templates add further ones. */
export interface Message {
  id: number;
  name: string;
  title: string;
  body: string;
  message_template_id: number;
  created_at: string;
  viewed_at: string | null;
  completed_at: string | null;
  badge: boolean;
  bonus_id?: number | null;
  [field: string]: unknown;
}

interface Inbox {
  /** The delivered messages, the newest first. */
  messages: Message[];
  /** Messages that are delivered at a later time. */
  scheduled: { send_at: string; message: Message }[];
  /** The token under which the member's phone receives push messages. */
  pushToken: string;
}

const PAGE_SIZE = 20;

const inboxOf = perMember<Inbox>((member) => ({
  messages: hasYears(member) ? earlierMessages(member) : [],
  scheduled: [],
  pushToken: '',
}));

const blank = {
  ...SampleBonusMessage,
  body: '',
  goto: '',
  image: '',
  call_to_action: '',
  push_message: '',
  event_name: '',
  event_count: null,
  category_id: null,
  category: null,
  bonus_template_id: null,
  bonus_template: null,
  bonus_id: null,
  bonus: null,
};

/** A bonus whose message announces a prize. */
const prizeBonus: Partial<Bonus> = {
  name: 'Mystery Box',
  reward_title: 'A Mystery Box',
  bonus_type: 'prize',
  points: 0,
  message: {
    title: 'A Mystery Box Waits',
    body: 'Something good is in it. Look at all rewards to find out.',
    call_to_action: 'See Rewards',
    goto: 'prizes',
  },
};

const GEAR_REBATE = 'OB:ELITE Gear Rebate';
const FREE_CARD = 'ONBELITE:GIFTCARD_REDEMPTION';

/** The message templates by name. For any other name, the name itself becomes the title. */
const templates: Record<string, Partial<Message>> = {
  'Onboarding Organic': {
    title: 'Welcome to the club!',
    body: 'Your first app is one press away, and so are your first points.',
    call_to_action: 'Get Started',
    goto: 'more_apps',
  },
  'New User - Organic': {
    title: 'Good to have you here!',
    body: 'Play a little every day, and your first reward comes by itself.',
    call_to_action: 'Got It',
  },
  'AppInstall - Y - B1': {
    title: 'Your app is waiting',
    body: 'Open it for a few minutes today and collect your points.',
    call_to_action: 'My Apps',
    goto: 'myapps',
  },
  'ELITE:Day1:M1:Reserved Spot (Do not change name)': {
    title: 'Your Elite spot is reserved!',
    body: 'Come back tomorrow and earn up to 3 rewards in your first 7 days.',
    call_to_action: 'Got It',
  },
  [GEAR_REBATE]: {
    title: 'Up to 50% off your first gear!',
    body: 'We take 40,000 points off the first piece of team gear that you redeem within 30 days.',
    call_to_action: 'Pick Your Gear',
    goto: 'prizes',
  },
  [FREE_CARD]: {
    title: 'Your gift card is waiting',
    body: 'You can redeem your $5 gift card now.',
    call_to_action: 'Redeem',
    goto: 'prizes',
  },
  'Sticker Ready': {
    title: 'Your sticker is ready!',
    body: 'Tell us where to send it and it is on its way.',
    call_to_action: 'Send My Sticker',
    goto: 'sticker_form',
  },
  'Gift Card Ready': {
    title: 'Your gift card is ready!',
    body: 'Accept it within 14 days, and its code is yours.',
    call_to_action: 'Show My Gift Card',
    goto: 'home',
  },
  'Reward Shipped': {
    title: 'Your reward is on its way!',
    body: 'Thank you for being with us. Enjoy it!',
    call_to_action: 'My Rewards',
    goto: 'redemptions',
  },
  Cheers: {
    title: 'A friend cheers for you!',
    body: 'Keep going, your first gift card is close.',
  },
  Survey: {
    title: 'Share your opinion',
    body: 'A sponsor wants to hear from you. It takes about 10 minutes.',
    call_to_action: 'Start',
    goto: 'innovate',
  },
  'Claim Your Points': {
    title: '150 points for you',
    body: 'Press the button to get them. Then see what else you have earned.',
    call_to_action: 'Get My Points',
    call_to_action_points: 150,
    complete_on_call_to_action: true,
    goto: 'points',
  },
  'Reading Pays': {
    title: 'Thanks for reading',
    body: 'You have just earned 25 points by opening this message.',
    view_points: 25,
  },
  'Two Tips': {
    title: 'First tip',
    body: 'Apps pay every day that you use them.',
    call_to_action: 'Next Tip',
    next_message: 'Second Tip',
  },
  'Second Tip': {
    title: 'Second tip',
    body: 'Three apps at a time are enough.',
    call_to_action: 'Got It',
  },
  'Big Picture': {
    title: 'Game day!',
    body: 'Watch it with us.',
    layout: 'background_image',
    bg_image: `${SAMPLE_PICTURES}/messages/game-day.jpg`,
    call_to_action: 'See Schedule',
    goto: 'schedule',
  },
  'Usage Access': {
    title: 'Get paid for your time',
    body: 'Let us see how long you use your apps.',
    component: 'request_usage_stat_permissions_button',
    goto: 'my_apps',
  },
  'Advertising ID': {
    title: 'More apps wait for you',
    body: 'We can offer them as soon as your phone shows its advertising ID.',
    component: 'request_ad_id',
    goto: 'more_apps',
  },
  'Trivia Card': {
    title: 'Ten questions for you',
    body: 'The first game of the day pays extra.',
    component: 'trivia_question_tile',
    goto: 'points',
  },
  'Trivia Time': {
    title: 'Got a minute?',
    body: 'Ten questions are waiting.',
    call_to_action: 'Play',
    goto: 'trivia_question_tile',
  },
  'Support Reply': {
    title: 'We have answered you',
    body: 'Your points are on their way.',
    call_to_action: 'Open Help Center',
    goto: 'support',
    message_id: '3107',
  },
};

const rebate: Partial<Bonus> = {
  name: 'Rebate',
  reward_title: 'Your next reward costs less!',
  bonus_type: 'rebate',
  event_name: null,
  event_count: 0,
  message: {
    title: 'Your next reward costs less!',
    body: 'Pick a reward in time and pay fewer points for it.',
    call_to_action: 'See Rewards',
    goto: 'prizes',
  },
};

const forAMonth = { ...rebate, expires_in: 30, expires_in_units: 'days' };

/** The rebates that come with some messages. */
const rebates: Record<string, Partial<Bonus>> = {
  [GEAR_REBATE]: {
    ...forAMonth,
    points: 40_000,
    vendor: 'all_vendors',
    rebate_minimum_redemption_points: 100_000,
  },
  [FREE_CARD]: {
    ...forAMonth,
    points: 45_000,
    vendor: 'tangocard',
    rebate_minimum_redemption_points: 45_000,
  },
};

/** The member's inbox, push tokens and scheduled messages. */
export function register(routes: Routes, world: World): void {
  const messaging = routes.under('/messaging/api/v1');

  messaging.get('/messages.json', (call) => {
    const member = caller(call);
    deliverDue(world, member);
    const start = (call.params.number('page', 1) - 1) * PAGE_SIZE;
    const { messages } = inboxOf(member);
    const page = messages.slice(start, start + PAGE_SIZE);
    return { messages: page.map((message) => withBonus(member, message)), badge: badgeOf(member) };
  });

  messaging.post('/messages.json', (call) => {
    const member = caller(call);
    const { params } = call;
    const name = params.text('name', '') || params.text('title');
    const message = newMessage(member, name);
    if (!params.has('send_at')) {
      const gift = rebates[name];
      if (gift) message.bonus_id = addBonus(member, gift).id;
      inboxOf(member).messages.unshift(message);
      return withBonus(member, message);
    }
    const send_at = params.text('send_at');
    inboxOf(member).scheduled.push({ send_at, message });
    setTimeout(() => deliverDue(world, member), Date.parse(send_at) - Date.now()).unref();
    return undefined;
  });

  messaging.get('/messages/where.json', (call) => {
    const conditions = Object.entries(call.params.record('conditions', {}).all);
    const matches = (message: Message) =>
      conditions.every(([name, value]) => String(message[name]) === String(value));
    return inboxOf(caller(call)).messages.filter(matches);
  });

  messaging.get('/messages/flow.json', (call) => {
    const template = call.params.number('message_template_id');
    const sent = inboxOf(caller(call)).messages.filter(
      ({ message_template_id }) => message_template_id === template,
    );
    const steps = Array.from({ length: Math.max(3, sent.length) }, (_, step) => ({ step }));
    return { title: 'Your first week', flow: steps, flow_messages: sent.reverse() };
  });

  messaging.get('/messages/remove_badges.json', (call) => {
    const member = caller(call);
    const ids = call.params.list('ids').map(Number);
    for (const message of inboxOf(member).messages) {
      if (ids.includes(message.id)) message.badge = false;
    }
    return { badge: badgeOf(member) };
  });

  messaging.get('/messages/:id.json', (call) => {
    const member = caller(call);
    const message = findMessage(call, member);
    return message ? withBonus(member, message) : { status: '404', error: 'no such message' };
  });

  messaging.put('/messages/:id.json', (call) => {
    const member = caller(call);
    const message = requireMessage(call, member);
    const wasOpen = !message.completed_at;
    if (call.params.has('completed_at')) message.completed_at = call.params.text('completed_at');
    if (wasOpen && message.completed_at) world.sendEvent(member, 'message_complete', message);
  });

  messaging.get('/messages/:id/viewed.json', (call) => {
    const member = caller(call);
    requireMessage(call, member).viewed_at ??= new Date().toISOString();
    return { badge: badgeOf(member) };
  });

  messaging.post('/push_registrations.json', (call) => {
    const member = caller(call);
    const token = call.params.text('push_registration_id');
    // Former members of this phone no longer receive push messages there.
    const former = world.members.filter((other) => inboxOf(other).pushToken === token);
    for (const other of former) inboxOf(other).pushToken = '';
    inboxOf(member).pushToken = token;
  });

  routes.control({
    name: 'send-message',
    section: 'Messages',
    title: 'Send a message',
    fields: {
      name: [...SampleMessages.messages.map(({ name }) => name), ...Object.keys(templates)],
    },
    run: (member, values) => sendMessage(world, member, values.text('name')),
  });
  routes.control({
    name: 'offer-bonus',
    section: 'Messages',
    title: 'Offer a bonus',
    fields: { for: ['three new apps', 'reading about a prize'] },
    run: (member, values) => {
      const isPrize = values.text('for', '') === 'reading about a prize';
      return announce(world, member, addBonus(member, isPrize ? prizeBonus : {}));
    },
  });
  routes.control({
    name: 'offer-rebate',
    section: 'Messages',
    title: 'Offer a rebate',
    fields: {
      points: '9000',
      vendor: ['all_vendors', 'tangocard', 'fanatics', 'fanprint'],
      minimum: '45000',
    },
    run: (member, values) =>
      announce(
        world,
        member,
        addBonus(member, {
          ...rebate,
          points: values.number('points'),
          vendor: values.text('vendor'),
          rebate_minimum_redemption_points: values.number('minimum'),
        }),
      ),
  });
}

export const sendMessage = (world: World, member: Member, name: string) =>
  deliver(world, member, newMessage(member, name));

const announce = (world: World, member: Member, { id, name, message }: Bonus) =>
  deliver(world, member, newMessage(member, name, { ...message, bonus_id: id }));

/** Puts a message into the inbox, and sends it over the realtime connection and as a push message. */
function deliver(world: World, member: Member, message: Message): Message {
  inboxOf(member).messages.unshift(message);
  world.sendEvent(member, 'message', withBonus(member, message));
  push(world, member, message);
  return message;
}

function push(world: World, member: Member, { id, push_message, body, image }: Message): void {
  const { pushToken } = inboxOf(member);
  if (!pushToken) return;
  const picture = image ? { picture: image } : {};
  const data = { title: push_message, body, ...picture, message_uuid: String(id) };
  world.realtime.send(`phone-${pushToken}`, 'push', data);
}

/** A message contains its bonus with the member's current progress. */
const withBonus = (member: Member, message: Message): Message =>
  message.bonus_id ? { ...message, bonus: findBonus(member, message.bonus_id) } : message;

function deliverDue(world: World, member: Member): void {
  const inbox = inboxOf(member);
  const due = inbox.scheduled.filter(({ send_at }) => isPast(send_at));
  inbox.scheduled = inbox.scheduled.filter((entry) => !due.includes(entry));
  for (const { message } of due) deliver(world, member, message);
}

function newMessage(member: Member, name: string, fields: Partial<Message> = {}): Message {
  const sample = SampleMessages.messages.find((message) => message.name === name);
  const now = new Date();
  return {
    ...blank,
    title: name,
    push_message: name,
    ...structuredClone(sample),
    ...templates[name],
    ...fields,
    id: nextId(),
    name,
    member_id: member.record.guid,
    player_id: member.record.player_id,
    created_at: now.toISOString(),
    updated_at: now.toISOString(),
    created_date: now.toISOString().slice(0, 10),
    created_hour: now.getHours(),
    viewed_at: null,
    completed_at: null,
    badge: true,
  };
}

/** A long history of read messages, one every day or two. */
function earlierMessages(member: Member): Message[] {
  const names = Object.keys(templates);
  return Array.from({ length: 1500 }, (_, index) => {
    const message = newMessage(member, names[index % names.length] as string);
    Object.assign(message, { badge: false, viewed_at: message.created_at });
    moveTimes(message, -1.2 * (index + 1) * DAY);
    return message;
  });
}

const badgeOf = (member: Member) =>
  inboxOf(member).messages.filter(({ badge, viewed_at }) => badge && !viewed_at).length;

const findMessage = ({ path }: Call, member: Member) =>
  inboxOf(member).messages.find(({ id }) => id === Number(path.id));

const requireMessage = (call: Call, member: Member) =>
  findMessage(call, member) ?? refuse(404, 'no such message');
