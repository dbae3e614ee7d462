/*
 * Keeps the state of one made-up member in the module variable data. seeds() builds that state,
 * held() gives it to the operations and builds it on first need, while getData and the install
 * lookups read it without building it. Points flow from add_action through add_points into the
 * day's total, the history and Lib.Member. next_day moves the stored dates back instead of moving
 * the clock on. When the made-up member is handed to Lib.Member, it carries the ids of the
 * signed-in one. Loading the module seeds the state if TestMode.testing is already true.
 */
import { emptyStore } from '../../account/emptyStore';
import { Debug } from '../../lib/Debug';
import { TestMode } from '../../lib/edition/TestMode';
import { Lib } from '../../lib/Lib';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import type { MemberRecord, PersonalData } from '../../lib/records/memberRecords';
import type { Offer } from '../../lib/records/OfferModel';
import type { OfferAction, OfferBonus } from '../../lib/records/offerRecords';
import { TimeHelper } from '../../lib/time/TimeHelper';
import {
  ActionTemplate,
  BonusTemplate,
  InstalledAppTemplate,
  OfferTemplate,
  SampleActionsToday,
  SampleFeatureFlags,
  SampleFeatures,
  SampleHourlyPrize,
  SampleInstallsReply,
  SampleMember,
  SamplePII,
  SampleQuestions,
  SampleSubscriptions,
  SampleTarget,
  SubscriptionTemplate,
} from '../samples/sampleData';
import { SampleBonuses, SampleBonusMessage, SampleMessages } from '../samples/sampleMessages';
import { sampleOf } from '../samples/sampleOf';
import { SampleOffers } from '../samples/sampleOffers';

/**
 * Removes readonly from the fields of a record, so that operations such as next_day can write to
 * installs that the app itself only reads.
 */
type Changeable<Model> = { -readonly [Field in keyof Model]: Model[Field] };
type Install = Changeable<InstalledApp>;
type NewInstall = InstalledApp & { offer?: (Offer & { bonuses?: OfferBonus[] | null }) | null };
/**
 * Derived from seeds(), so a field added there becomes a valid key of getData without a second
 * declaration.
 */
type PersonaData = ReturnType<typeof seeds>;

/**
 * Stays undefined until the first seeding, which is what active() reports.
 */
let data: PersonaData | undefined;

/**
 * The data of one made-up member for test builds. Its operations let a day pass, add a bonus or fill the
 * inbox. All requests of the app still go to the servers.
 */
export const Persona = {
  init() {
    if (Persona.enabled()) Persona.seed();
  },

  enabled: () => TestMode.testing,
  active: () => data !== undefined,

  seed: () => Persona.reset(),
  reset() {
    data = seeds();
  },
  /** Also clears the data that the phone stores about the member. */
  clear() {
    emptyStore();
    Persona.reset();
  },

  // Returns the held object itself and not a copy, so a change made by the caller changes the
  // persona. Before the seeding, the result is undefined.
  getData<Key extends keyof PersonaData>(key: Key): PersonaData[Key] | undefined {
    Debug.log('dev_tools', 'Persona.getData', key);
    return data?.[key];
  },

  add_points(points: number) {
    const { member, daily_point_history } = held();
    member.xp = (member.xp ?? 0) + points;
    member.points = (member.points ?? 0) + points;
    // With other ids, the app would treat this as an account switch.
    Object.assign(member, signedIn());
    Lib.Member.set(member);
    // daily_points is a number, so it has to be changed through held(); a destructured copy would
    // leave the data as it was.
    held().daily_points += points;
    // Stores the total of the day, not the single gain: adding 100 and then 70 leaves one entry of
    // 170.
    daily_point_history[TimeHelper.str_date()] = held().daily_points;
    Debug.log('dev_tools', 'Persona.add_points', points);
  },

  // Renames each day to the one before and opens today with 0. On 22 March, an entry of 100 for
  // that day moves to 21 March, and older entries move along, so no two days collide.
  back_date_point_history() {
    const days = Object.entries(held().daily_point_history);
    const moved = days.map(([day, points]) => [
      TimeHelper.str_date(dayBefore(TimeHelper.dayOf(day))),
      points,
    ]);
    held().daily_point_history = { ...Object.fromEntries(moved), [TimeHelper.str_date()]: 0 };
  },

  next_day() {
    const { member, target, installed_apps } = held();
    Persona.back_date_point_history();
    member.created_at = isoDayBefore(member.created_at);
    // Copies the date that was just moved, so both dates stay equal.
    member.player_created_at = member.created_at;
    // Number() keeps this an addition even for an age held as text, where "2" + 1 would give "21".
    member.account_age = Number(member.account_age ?? 0) + 1;
    member.daily_points = 0;
    held().daily_points = 0;
    target.active_age++;
    target.install_age++;
    target.usage_days++;
    // The list is replaced, so the actions of the past day are gone while the installs stay.
    held().actions_today = todaysActions();
    Lib.Orbexa.Network.forgetToday();
    emptyStore();
    for (const install of installed_apps.active) {
      install.created_at = isoDayBefore(install.created_at);
      install.step_count = (install.step_count ?? 0) + 1;
    }
  },

  new_offer: (attrs: Offer = {}): Offer => ({ ...sampleOf(OfferTemplate), ...attrs }) as Offer,
  // The new times and the id come after attrs, so a caller cannot choose them. The id is a random
  // whole number below 100,000,000 and is not checked for duplicates.
  new_action: (attrs: OfferAction = {}): OfferAction & { id: number } => ({
    ...sampleOf(ActionTemplate),
    ...attrs,
    ...createdNow(),
    id: Math.floor(Math.random() * 100_000_000),
  }),
  new_bonus: (attrs: OfferBonus = {}): OfferBonus =>
    ({ ...sampleOf(BonusTemplate), ...attrs }) as OfferBonus,
  // Fields taken from the offer are only defaults: attrs comes later and may override them, and
  // even the id. The offer itself is set last, as null if there is none.
  new_installed_app({ offer, ...attrs }: NewInstall): Install {
    return {
      ...(sampleOf(InstalledAppTemplate) as Install),
      ...createdNow(),
      id: newInstallId(),
      bonuses: offer?.bonuses ?? null,
      icon: offer?.icon ?? null,
      point_potential: offer?.point_potential ?? null,
      offer_id: offer?.id ?? null,
      ...attrs,
      offer: offer ?? null,
    };
  },

  install_app(attrs: NewInstall) {
    held().installed_apps.active.push(Persona.new_installed_app(attrs));
  },
  // forEach also passes an index and the list, which install_app ignores because it takes one
  // parameter.
  install_apps: (list: readonly NewInstall[]) => list.forEach(Persona.install_app),

  /** Returns the index among the active installs, or -1. */
  getInstall: (id?: number | null, by: 'id' | 'offer_id' = 'id'): number =>
    data?.installed_apps.active.findIndex((install) => install[by] === id) ?? -1,
  /** Returns the active install, and undefined if there is none. */
  findInstall: (id?: number | null, by?: 'id' | 'offer_id'): InstalledApp | undefined =>
    data?.installed_apps.active[Persona.getInstall(id, by)],

  add_offer(attrs: Offer) {
    held().offers.result.push(Persona.new_offer(attrs));
  },

  /** Without an active install with this id, only the action and its points are added. */
  add_action(attrs: OfferAction): OfferAction {
    const action = Persona.new_action(attrs);
    const { result } = held().actions_today;
    result.actions.push(action);
    const install = activeInstall(action.installed_app_id);
    if (install) {
      // The same object is now in both lists, so the changes below show up in today's installs as
      // well as in the active ones.
      result.installs.push(install);
      install.step_count = (install.step_count ?? 0) + 1;
      install.total_usage = (install.total_usage ?? 0) + (action.total_usage ?? 0);
    }
    Persona.add_points(action.points ?? 0);
    return action;
  },

  setPostback(installId: number): InstalledApp | undefined {
    const install = activeInstall(installId);
    if (install) install.has_postback = true;
    return install;
  },

  day2Usage(): InstalledApp[] {
    const { active } = held().installed_apps;
    // Raises the count to at least 3 and never lowers it: 1 becomes 3, and 5 stays 5.
    for (const install of active) install.step_count = Math.max(3, install.step_count ?? 0);
    return active;
  },

  addSubscription<Subscription>(subscription: Subscription): Subscription {
    held().subscriptions.push(sampleOf(SubscriptionTemplate));
    return subscription;
  },
  removeSubscription: (_subscription?: unknown) => held().subscriptions.pop(),

  /** Changes the current member without storing the change or firing events. */
  setMember(patch: MemberRecord = {}): MemberRecord {
    // signedIn() comes last, so a patch cannot change the ids. It still reads the old current
    // member, because the right side is evaluated before the assignment.
    Lib.Member.current = { ...held().member, ...patch, ...signedIn() };
    logFields('setMember', patch);
    return Lib.Member.current;
  },

  setPII(patch: PersonalData = {}): PersonalData {
    Object.assign(held().pii, patch);
    logFields('setPII', patch);
    return held().pii;
  },

  setMessages() {
    // Replaces the whole inbox, so a message that activateBonus put there before is lost. Call
    // this one first if both are wanted.
    held().messages = sampleOf(SampleMessages);
    return held().messages;
  },

  activateBonus() {
    // The bonus and the message about it share these times, so both expire together, three hours
    // from now.
    const times = {
      created_at: TimeHelper.isoWithOffset(),
      expires_at: TimeHelper.isoWithOffset(TimeHelper.after(3, 'hours')),
    };
    const [first, ...others] = sampleOf(SampleBonuses);
    held().bonuses_available = [{ ...first, ...times }, ...others];
    const message = sampleOf(SampleBonusMessage);
    held().messages.messages.unshift({ ...message, bonus: { ...message.bonus, ...times } });
  },

  /** Counts one event. Ten events earn one entry. */
  hourlyPrizeStep() {
    const prize = held().hourly_prize;
    prize.event_count++;
    // With a threshold of 10, the tenth call sets event_count to 0 and adds one entry; the
    // eleventh starts again at 1.
    if (prize.event_count >= prize.entry_event_count) {
      prize.event_count = 0;
      prize.entry_count++;
    }
    return prize;
  },

  resetPhoneNumber() {
    // The verification status belongs to the member and the numbers to the personal data, so both
    // records have to change together.
    held().member.phone_verification_status = 'no_phone_number';
    Object.assign(held().pii, { phone_number: null, confirmed_phone_number: null });
  },
};

/**
 * Builds a member who joined just now, with no points and an age of 0. The counters override those
 * of the sample, so the history can start empty and still agree with them.
 */
function seeds() {
  const now = TimeHelper.isoWithOffset();
  const member: MemberRecord = {
    ...sampleOf<MemberRecord>(SampleMember),
    created_at: now,
    player_created_at: now,
    features: sampleOf(SampleFeatures),
    feature_flags: sampleOf(SampleFeatureFlags),
    points: 0,
    daily_points: 0,
    account_age: 0,
  };
  const offers = sampleOf(SampleOffers) as { status: string; result: Offer[] };
  return {
    member,
    installed_apps: sampleOf(SampleInstallsReply) as {
      status: string;
      active: Install[];
      inactive: Install[];
    },
    actions_today: todaysActions(),
    offers,
    target: sampleOf(SampleTarget),
    daily_points: 0,
    /** The points by day, with keys such as "2026-03-22". */
    daily_point_history: {} as Record<string, number>,
    reward_history: [] as object[],
    my_questions: sampleOf(SampleQuestions),
    messages: { messages: [] as object[] },
    bonuses_available: [] as object[],
    subscriptions: sampleOf(SampleSubscriptions),
    hourly_prize: sampleOf(SampleHourlyPrize),
    pii: sampleOf<PersonalData>(SamplePII),
  };
}

const todaysActions = () =>
  sampleOf(SampleActionsToday) as {
    status: string;
    result: { actions: OfferAction[]; installs: Install[] };
  };

function held(): PersonaData {
  // Seeds on first use, so operations also work where init() did not seed. From then on, active()
  // is true.
  data ??= seeds();
  return data;
}

/** The ids of the signed-in member, which the made-up one takes over. */
function signedIn(): MemberRecord {
  const { id, member_id, guid, player_id } = Lib.Member.current;
  return { id, member_id, guid, player_id };
}

/**
 * Goes through held() and so may seed the data, unlike getInstall, which answers -1 while there is
 * none.
 */
const activeInstall = (id?: number | null) =>
  held().installed_apps.active.find((install) => install.id === id);

/** Returns the current time in milliseconds, or the next unused number. */
function newInstallId() {
  let id = Date.now();
  // Two installs within one millisecond would get the same time, so the second takes the next
  // number. Only active installs are compared.
  while (activeInstall(id)) id++;
  return id;
}

function createdNow() {
  const now = TimeHelper.isoWithOffset();
  return { created_at: now, updated_at: now };
}

/** Returns the same time on the day before, even across a daylight saving change. */
function dayBefore(date: Date) {
  // Works on a copy, so the date of the caller stays as it is.
  const day = new Date(date);
  // On the first of a month this sets day 0, which Date takes as the last day of the month before.
  day.setDate(day.getDate() - 1);
  return day;
}
/**
 * A missing time counts as now, so the result is then yesterday at this time.
 */
const isoDayBefore = (time?: string | null) =>
  TimeHelper.isoWithOffset(dayBefore(new Date(time ?? Date.now())));

/** Logs only the names of the fields, as their values are personal data. */
const logFields = (operation: string, patch: object) =>
  Debug.log('dev_tools', `Persona.${operation}`, Object.keys(patch));

// Has to stay below the const helpers: seeding calls todaysActions, which cannot be used before
// its definition has run.
Persona.init();
