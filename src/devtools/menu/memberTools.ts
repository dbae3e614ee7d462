import { profileFields } from '../../account/profile';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import type { PersonalData } from '../../lib/records/memberRecords';
import { formatNumber, toPoints } from '../../lib/records/points';
import { Store } from '../../lib/Store';
import { noResponseText } from '../../lib/server/response';
import { Trigger } from '../../lib/Trigger';
import { skipFirstReward } from '../../onboarding/setup/skipFirstReward';
import { liveUpdate } from '../../platform/liveUpdate';
import { sendStickerOrder } from '../../rewards/redemption/orderSticker';
import type { MenuItem } from './MenuSection';

const toast = (text: string) => Lib.Developer.toastMessage(text);

/** Menu items that change the made-up member. They exist only in test builds. */
export const personaItems = (): MenuItem[] => [
  {
    title: 'Activate Bonus',
    onPress() {
      Lib.Persona.activateBonus();
      refreshAll(`Bonuses: ${Lib.Persona.getData('bonuses_available')?.length}`);
    },
  },
  {
    title: 'Set Messages',
    onPress: () => refreshAll(`Messages: ${Lib.Persona.setMessages().messages.length}`),
  },
  {
    title: 'Next Day',
    onPress() {
      countDays((handles.points_earned_days ?? 0) + 1, (handles.consecutive_days ?? 0) + 1);
      passDay();
    },
  },
  {
    title: 'Skip Day',
    onPress() {
      countDays(0, 0);
      Lib.Persona.next_day();
      passDay();
    },
  },
  {
    title: 'Enter Phase 2',
    onPress() {
      handles.consecutive_days = 1;
      return givePoints(Lib.Member.onboardingPoints());
    },
  },
  {
    title: 'Day 2 Usage',
    onPress: () => refreshAll(`Apps used for 3 days: ${Lib.Persona.day2Usage().length}`),
  },
  { title: 'Reset Persona', onPress: resetPersona },
];

/** Menu items that change the member's installs and activities on the offer network. */
export const installItems = (): MenuItem[] => {
  const isGranted = Store.get('permissions.existingApps', false);
  return [
    {
      title: 'Backdate all installs and actions',
      onPress: () => changeInstalls('/dev/backdate_installs'),
    },
    { title: 'Delete all installs and actions', onPress: () => changeInstalls('/dev/reset') },
    {
      title: `Existing Apps Permissions Granted: ${isGranted}`,
      onPress: () => Store.set('permissions.existingApps', !isGranted),
    },
    {
      title: 'New Activity Group',
      async onPress() {
        const group = await Lib.Orbexa.Network.createNewChallengeGroup();
        toast(`AGU Success: ${Boolean(group?.challenges?.length)}`);
      },
    },
  ];
};

export const logoutItem: MenuItem = {
  title: 'Logout',
  async onPress() {
    await Lib.DozovErirManager.deleteCache();
    if (!(await Lib.Member.signout())) return;
    Lib.FullStory.anonymize();
    await liveUpdate.restart();
  },
};

export const playerItems = (): MenuItem[] => [
  { title: 'Backdate Player/Member 1 day', onPress: () => Lib.Member.backdate(1) },
  { title: 'Clear Phone Number (local)', onPress: clearPhoneNumber },
  { title: `Elite: ${Lib.Member.isElite()}`, onPress: joinElite },
  { title: 'Skip Onboarding', onPress: skipOnboarding },
  { title: 'Sticker Order Direct', onPress: orderStickerDirectly },
];

export const pointsItems = (): MenuItem[] => [
  {
    title: 'Give me random Points',
    onPress: () => givePoints(Lib.RandomReward.currentValue('high5')),
  },
  ...[1000, 10_000, 100_000].map((points) => ({
    title: `Give me ${formatNumber(points)} Points`,
    onPress: () => givePoints(points),
  })),
  {
    title: `Give me enough points to redeem ${formatNumber(missingPoints())}`,
    onPress: () => givePoints(missingPoints()),
  },
];

export const transitionItem: MenuItem = {
  title: 'Test App Transition Bonus',
  async onPress() {
    const { error, bonus } = await Lib.Member.transitionFromTestApp();
    if (error) Lib.Member.handleErrors(error);
    else Lib.Modals.alert(bonus?.status ?? 'No bonus came.', 'Response Status');
  },
};

/** Refreshes everything on screen, as after a return to the app. */
function refreshAll(news: string) {
  Trigger.fire('App.resume');
  toast(news);
}

function countDays(withPoints: number, inRow: number) {
  handles.points_earned_days = withPoints;
  handles.consecutive_days = inRow;
}

function passDay() {
  Lib.Persona.next_day();
  toast(`Account age: ${Lib.Persona.getData('member')?.account_age}`);
}

async function resetPersona() {
  countDays(0, 0);
  Lib.Persona.clear();
  const cards = await Lib.Prize.giftcards();
  if (cards) Lib.Prize.current = cards[0] ?? null;
  Trigger.fire('Points.earned');
}

async function changeInstalls(path: string) {
  const { failed } = await Lib.Orbexa.Network.remote.get(path);
  if (failed) return Lib.Modals.alert('The offer network did not do it.', 'Orbexa');
  Lib.InstallUsage.reset_daily_usage();
  Lib.Orbexa.Network.refresh_cache();
}

function clearPhoneNumber() {
  if (Lib.Persona.enabled()) Lib.Persona.resetPhoneNumber();
  Lib.Member.set({ ...Lib.Member.current, phone_verification_status: 'no_phone_number' });
}

async function joinElite() {
  if (Lib.Member.isElite()) {
    return Lib.Modals.alert('Your player already has elite status.', 'Whoa There Tiger');
  }
  if (await Lib.Member.devJoinElite()) await Lib.Member.load();
}

async function skipOnboarding() {
  const { member, reason } = await skipFirstReward();
  if (member) Lib.Router.goHome();
  else Lib.Member.handleErrors(reason || noResponseText);
}

/** Orders a sticker without the form and without changing the member's profile. */
async function orderStickerDirectly() {
  const person = await Lib.Member.fetchPII();
  if (!person) return Lib.Modals.alert('Your personal data did not come.', 'Sticker Order');
  const { birth_year, gender } = Lib.Member.current;
  const address = Object.fromEntries(profileFields.map((field) => [field, person[field]]));
  const isOrdered = await sendStickerOrder({ ...address, birth_year, gender } as PersonalData);
  if (isOrdered) toast('Sticker Order Complete');
}

const missingPoints = () => {
  const { id, points } = Lib.Prize.chosen();
  return id ? toPoints(points) - toPoints(Lib.Member.current.points) : 0;
};

async function givePoints(points: number) {
  if (!points) return;
  const notes = 'Dev points - dev tools';
  const options = { exp: 'none', notes, point_type: 'dev_tools' } as const;
  if ((await Lib.Reward.create(points, options)) !== true) toast('No points came.');
}
