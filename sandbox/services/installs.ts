import { appOffers, dailyPoints, findOffer, type OfferBonus } from '../catalog/offers';
import { ELITE_PURCHASE, joinElite } from '../elite';
import { nextId } from '../nextId';
import { nextStep, takeStep } from '../onboardingSteps';
import { refuse } from '../request';
import type { Routes } from '../routes';
import { DAY, moveTimes } from '../time';
import { isToday, type Member, type World } from '../world';
import { countEvent } from './bonuses';
import { caller } from './caller';
import { completeChallenges } from './challenges';
import {
  findInstall,
  type InstalledApp,
  installsOf,
  isApproved,
  isOpen,
  isUnlocked,
  newInstall,
  requireInstall,
  shownInstall,
  stepsOf,
} from './installedApps';

/** The fields of an installed app that the app may change. */
const WRITABLE = ['opened_at', 'total_usage', 'confirmed_at', 'completed_at'] as const;

/** The apps that members installed from offers, and the points that their use earns. */
export function register(routes: Routes, world: World): void {
  const network = routes.under('/orbexa/api');
  registerLists(routes.under('/gateway/api'), network);
  registerApps(network, world);
  registerEarnings(network, world);
  registerTools(network, world);

  routes.control({
    name: 'count-use',
    section: 'Apps and games',
    title: 'Let the phone count the use of apps',
    fields: { counts: ['no', 'yes'] },
    run(member, values) {
      const countsUse = values.text('counts', 'no') === 'yes';
      world.realtime.send(`phone-${member.deviceId}`, 'counts-use', { countsUse });
      return { counts: values.text('counts', 'no') };
    },
  });

  routes.control({
    name: 'reach-goal',
    section: 'Apps and games',
    title: 'Reach the next goal',
    fields: { app: appOffers.map(({ display_title }) => display_title) },
    run(member, values) {
      const title = values.text('app');
      const app = installsOf(member).active.find(({ offer }) => offer.display_title === title);
      if (!app) refuse(404, `${title} is not installed`);
      const bonus = app.offer.bonuses.find((bonus) => isOpen(member, app, bonus));
      if (!bonus) refuse(409, `${title} has no goal left for today`);
      completeBonus(world, member, app, bonus);
      return { reached: bonus.title, points: bonus.points };
    },
  });
}

function registerLists(gateway: Routes, network: Routes): void {
  gateway.get('/v2/installed_apps.json', (call) => {
    const member = caller(call);
    const { active, inactive } = installsOf(member);
    const shown = (app: InstalledApp) => shownInstall(member, app);
    return { status: 'ok', active: active.map(shown), inactive: inactive.map(shown) };
  });

  network.get('/v1/actions/today.json', (call) => {
    const member = caller(call);
    const { active, inactive } = installsOf(member);
    const apps = [...active, ...inactive];
    const isNew = ({ created_at }: { created_at: string }) => isToday(member, created_at);
    return {
      result: {
        installs: apps.filter(isNew).map((app) => shownInstall(member, app)),
        actions: apps.flatMap(({ actions }) => actions).filter(isNew),
      },
    };
  });
}

function registerApps(network: Routes, world: World): void {
  // An iPhone doesn't tell which apps it has. There, the sponsor reports the install.
  network.get('/v1/offers/:id/installing', (call) => {
    const member = caller(call);
    const isIPhone = call.params.text('platform', 'android') === 'ios';
    if (isIPhone) findOrInstall(world, member, Number(call.path.id));
  });

  network.post('/v1/installed_apps.json', (call) => {
    const member = caller(call);
    const app = findOrInstall(world, member, call.params.number('offer_id'));
    return { status: 'ok', result: shownInstall(member, app) };
  });

  network.put('/v1/installed_apps/:id.json', (call) => {
    const member = caller(call);
    const app = requireInstall(member, Number(call.path.id));
    const values = call.params.record('installed_app').all;
    const isFirstOpen = !app.opened_at && values.opened_at;
    const written = WRITABLE.filter((name) => name in values).map((name) => [name, values[name]]);
    Object.assign(app, Object.fromEntries(written));
    if (isFirstOpen) countEvent(world, member, 'orbexa_first_open');
    checkExtraUse(world, member, app);
  });

  network.put('/v1/installed_apps/:id/rate', (call) => {
    const app = requireInstall(caller(call), Number(call.path.id));
    app.rating = call.params.all.rating;
  });

  network.post('/v2/installed_apps/:id/uninstall', (call) => {
    const member = caller(call);
    const app = requireInstall(member, Number(call.path.id));
    const installs = installsOf(member);
    installs.active = installs.active.filter((other) => other !== app);
    installs.inactive.push(app);
    app.uninstalled_at = new Date().toISOString();
    return { status: 'ok' };
  });
}

function registerEarnings(network: Routes, world: World): void {
  network.post('/v1/installed_apps/manual_complete_bonus', (call) => {
    const member = caller(call);
    const app = findInstall(member, call.params.number('installed_app_id'));
    const bonusId = call.params.number('offer_bonus_id');
    const bonus = app?.offer.bonuses.find(({ id }) => id === bonusId);
    if (!app || !bonus || !isOpen(member, app, bonus)) return { success: false };
    completeBonus(world, member, app, bonus);
    return { success: true };
  });

  network.post('/v2/actions.json', (call) => {
    const member = caller(call);
    const values = call.params.record('action_params');
    const app = requireInstall(member, values.number('installed_app_id'));
    if (values.has('total_usage')) app.total_usage = values.number('total_usage');
    const held = installsOf(member);
    if (held.session?.installed_app_id === app.id) held.session = null;
    if (values.text('action_type') === 'step') creditDay(world, member, app);
    checkExtraUse(world, member, app);
    return { status: 'ok' };
  });
}

/** Calls from the app's developer menu. */
function registerTools(network: Routes, world: World): void {
  const bonusTypes = ['ad_supported', 'purchase', 'goal', 'initial_purchase'];

  network.get('/v2/installed_apps/test_view', (call) => {
    const member = caller(call);
    const offer = findOffer(call.params.number('offer_id'));
    if (!offer) return { status: 'invalid request' };
    const preview = shownInstall(member, newInstall(offer));
    const bonuses = preview.bonuses.map((bonus) => ({
      ...bonus,
      bonus_type: bonusTypes.indexOf(bonus.bonus_type),
    }));
    return { status: 'ok', result: { ...preview, bonuses } };
  });

  network.post('/dev/set_postback', (call) => {
    const member = caller(call);
    const app = requireInstall(member, call.params.number('installed_app_id'));
    app.has_postback = true;
    if (!isApproved(app)) app.confirmed_at = new Date().toISOString();
    world.sendEvent(member, 'orbexa_bonuses_updated', {});
  });

  const changes: Record<string, (member: Member) => void> = {
    backdate_installs: (member) => moveTimes(installsOf(member), -DAY),
    reset: (member) =>
      Object.assign(installsOf(member), { active: [], inactive: [], session: null }),
  };
  for (const [name, change] of Object.entries(changes)) {
    network.get(`/dev/${name}`, (call) => {
      const member = caller(call);
      change(member);
      world.sendEvent(member, 'orbexa_bonuses_updated', {});
    });
  }
}

/** Returns the member's install of an offer, and adds it if it is new. */
function findOrInstall(world: World, member: Member, offerId: number): InstalledApp {
  const { active, inactive } = installsOf(member);
  const known = [...active, ...inactive].find(({ offer_id }) => offer_id === offerId);
  return known ?? install(world, member, offerId);
}

function install(world: World, member: Member, offerId: number): InstalledApp {
  const offer = findOffer(offerId);
  if (!offer) refuse(404, { status: 'error', result: 'no such offer' });
  const app = newInstall(offer);
  const { active, inactive } = installsOf(member);
  active.push(app);
  const news = { id: app.id, offer_id: offerId };
  world.sendEvent(member, 'new_installed_app', news);
  if (isApproved(app)) world.sendEvent(member, 'installed_app_confirmed', news);
  world.sendEvent(member, 'orbexa_bonuses_updated', news);
  payFirstInstalls(world, member, active.length + inactive.length);
  // Apps for battles don't count as installs for a challenge.
  if (offer.campaign_type !== 'app_battle') {
    completeChallenges(world, member, (done) => done.challenge_type === 'install_challenge');
  }
  return app;
}

/** Pays the extra points for the first three installs, which are a new member's first step. */
function payFirstInstalls(world: World, member: Member, count: number): void {
  const schedule = nextStep(member)?.install_point_schedule;
  if (!schedule) return;
  const points = schedule[count] ?? 0;
  if (points) world.credit(member, points, `App ${count} installed`, 'onboarding');
  const all = Object.values(schedule).reduce((sum, each) => sum + each, 0);
  if (count >= Object.keys(schedule).length) takeStep(world, member, 'orbexa_offers', all);
}

/** Pays a day of use: once a day, for as many days as the offer lasts. */
function creditDay(world: World, member: Member, app: InstalledApp): void {
  const points = dailyPoints(app.offer);
  const steps = stepsOf(app);
  const isPaid = steps.some(({ created_at }) => isToday(member, created_at));
  if (!points || app.completed_at || isPaid || !isUnlocked(member, app)) return;
  app.last_used_at = new Date().toISOString();
  if (steps.length + 1 >= app.offer.target_usage_days) app.completed_at = app.last_used_at;
  addAction(world, member, app, { action_type: 'step', points });
  // Use on the day of the install doesn't count for this step.
  if (!isToday(member, app.created_at)) takeStep(world, member, 'app_usage');
}

function completeBonus(world: World, member: Member, app: InstalledApp, bonus: OfferBonus): void {
  const { id: offer_bonus_id, points, title } = bonus;
  addAction(world, member, app, { action_type: 'bonus', points, offer_bonus_id });
  if ((bonus.postback_revenue ?? 0) >= ELITE_PURCHASE) joinElite(world, member);
  completeChallenges(
    world,
    member,
    (done) => done.app_title === app.offer.display_title && done.challenge_title === title,
  );
}

function addAction(
  world: World,
  member: Member,
  app: InstalledApp,
  action: { action_type: 'step' | 'bonus'; points: number; offer_bonus_id?: number },
): void {
  app.actions.push({
    ...action,
    id: nextId(),
    offer_id: app.offer_id,
    installed_app_id: app.id,
    total_usage: app.total_usage,
    created_at: new Date().toISOString(),
  });
  world.credit(member, action.points, app.offer.display_title, 'orbexa');
  world.sendEvent(member, 'orbexa_bonuses_updated', {});
}

/** Completes the challenges that require some more use of this app. */
function checkExtraUse(world: World, member: Member, app: InstalledApp): void {
  const used = app.total_usage ?? 0;
  completeChallenges(
    world,
    member,
    ({ app_title, incremental_usage, start_usage }) =>
      app_title === app.offer.display_title &&
      incremental_usage > 0 &&
      used - start_usage >= incremental_usage,
  );
}
