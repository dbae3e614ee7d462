/*
 * Handles sign-in, personal data, teams and passwords for the members of one world. A sign-in
 * finds the member by device, then `joinEdition` and `newSession` update the record before
 * `memberRecord` copies it into the response. Data is spread over three places: `record` goes to
 * the app, `personal` has its own route, and passwords and reset tokens stay in `passwordOf`. Form
 * fields reach `record` and `personal` through `take`, which copies only listed names. A password
 * reset runs through start, find and reset, with the token as the link between them.
 */
import { piiKeys } from '../../src/account/personalData';
import type { SportsTeam } from '../../src/lib/records/memberRecords';
import { findTeam, type Team } from '../catalog/teams';
import { showProgress } from '../onboardingSteps';
import type { Values } from '../request';
import type { Routes } from '../routes';
import { DAY, MINUTE } from '../time';
import { type Member, perMember, pointsOfToday, type World } from '../world';
import { edition } from './configuration';
import { CLOSED, isClosed } from './privateData';

/** The fields that members can change themselves. */
const PERSONAL = piiKeys.filter((key) => key !== 'confirmed_phone_number');
const OWN = ['gender', 'birth_year', 'birthday', 'elite_reserved_at'];
/** The fields that only developers can change. */
const DEVELOPERS = ['developer', 'disabled', 'points', 'xp'];

const passwordOf = perMember(() => ({ password: '', resetToken: '' }));

/** Sign-in, sign-out and the member's record on the main API. */
export function register(routes: Routes, world: World): void {
  routes.post('/api/v3/login/adid', ({ params }) => {
    const member = world.signIn(params.text('device_id'));
    // During maintenance, the answer comes before the edition and the session are touched, so the
    // attempt doesn't count as a session.
    if (member.maintenance) return { system_maintenance: member.maintenance };
    joinEdition(member, params.text('program_id', ''));
    newSession(member);
    return { ...memberRecord(member), jwt: member.tokens.at(-1) };
  });

  routes.get('/api/v2/member/attributes.json', ({ member, params }) => {
    if (member.maintenance) return { system_maintenance: member.maintenance };
    joinEdition(member, params.text('program_id', ''));
    newSession(member);
    return memberRecord(member);
  });

  // The request has no token.
  routes.post('/login/signout.json', ({ params }) => {
    params.text('device_id');
    return {};
  });

  routes.get('/api/v3/member/pii.json', (call) => (isClosed(call) ? CLOSED : call.member.personal));

  routes.put('/api/v2/members/pii.json', ({ member, params }) => {
    const fields = params.record('member');
    const { email } = fields.all;
    // Without an email in the request, this is also true if another member has none, as both are
    // undefined. The condition below therefore tests `email` too.
    const isTaken = world.members.some(
      (other) => other !== member && other.personal.email === email,
    );
    if (email && isTaken) return { error: 'Email has already been taken' };
    take(member.personal, fields.all, PERSONAL);
    // The lower-case gender is spread last to replace the raw one. It is only read if present,
    // because `text` would otherwise refuse the whole request.
    take(member.record, { ...fields.all, ...(fields.has('gender') && gender(fields)) }, OWN);
    if (world.isDeveloper(member)) {
      take(member.record, fields.all, DEVELOPERS);
      // The difference is what moves the account: for an age of 10 on an account of 3 days, the
      // dates go back by 7 days. A lower age moves them forward.
      if (fields.has('age')) makeOlder(member, fields.number('age') - ageOf(member));
    }
    return { status: 'success' };
  });

  routes.put('/member/update_member_sports_team', ({ member, params }) => {
    const team = findTeam(params.text('sports_team_slug'));
    if (!team) return { error: 'no such team' };
    joinTeam(member, team);
    return { status: 'success' };
  });

  routes.get('/member/backdate.json', ({ member, params }) => {
    if (!world.isDeveloper(member)) return { errors: 'Only developers can do this.' };
    makeOlder(member, params.number('days', 1));
    return memberRecord(member);
  });

  routes.post('/member/attributions', ({ params }) => {
    params.record('apps_flyer_data', {});
  });

  routes.post('/login/email_signup', ({ member, params }) => {
    const player = params.record('player');
    const email = player.text('email');
    if (!/^\S+@\S+\.\S+$/.test(email)) return { error: 'Email is invalid' };
    if (byEmail(email)) return { error: 'Email has already been taken' };
    passwordOf(member).password = player.text('password');
    take(member.personal, player.all, PERSONAL);
    if (player.has('gender')) take(member.record, gender(player), OWN);
    return { ...memberRecord(member), jwt: world.giveToken(member) };
  });

  routes.post('/reset_password/start', ({ params }) => {
    const member = byEmail(params.text('email'));
    if (!member) return { message: 'We found no account with this email.' };
    // A new token replaces the earlier one, so only the latest link works. The link can be read
    // with the `password-mail` control.
    passwordOf(member).resetToken = crypto.randomUUID();
    return { status: 'success', message: 'We sent you an email with a link.' };
  });

  routes.post('/reset_password/find', ({ params }) => {
    const member = byResetToken(params.text('token'));
    return member ? { player: playerOf(member) } : { message: 'This link is not valid any more.' };
  });

  routes.post('/reset_password/reset', ({ params }) => {
    const member = byResetToken(params.text('token'));
    const password = params.text('password', '');
    if (!member) return { errors: 'This link is not valid any more.' };
    // A rejected password leaves the token in place, so the member can try again with the same
    // link.
    if (password.length < 6) return { errors: 'Password is too short (minimum is 6 characters)' };
    if (password !== params.text('password_confirmation', '')) {
      return { errors: "Password confirmation doesn't match Password" };
    }
    // Clearing the token here ends the link after one successful reset.
    Object.assign(passwordOf(member), { password, resetToken: '' });
    const message = 'Your password was changed.';
    return { status: 'success', errors: {}, message, player: playerOf(member) };
  });

  routes.control({
    name: 'developer',
    section: 'Member',
    title: 'Make the member a developer',
    run(member) {
      world.developers.add(member);
      member.record.developer = true;
      return { developer: true };
    },
  });

  routes.control({
    name: 'expire-token',
    section: 'Member',
    title: 'Let the sign-in expire',
    run(member) {
      // Without any token, the phone would count as one from before a restart of these servers.
      member.tokens = [world.newToken()];
      return { token: 'refused until the device signs in again' };
    },
  });

  routes.control({
    name: 'password-mail',
    section: 'Member',
    title: 'Read the password mail',
    run: (member) => ({ link: `reset_password?token=${passwordOf(member).resetToken}` }),
  });

  // The handlers above can use these constants although they are defined later, because they run
  // on requests, after `register` has finished.
  const byEmail = (email: string) =>
    world.members.find(({ personal }) => personal.email?.toLowerCase() === email.toLowerCase());
  const byResetToken = (token: string) =>
    world.members.find((member) => passwordOf(member).resetToken === token);
}

/** Returns the member's record, which has no personal data. */
export function memberRecord(member: Member) {
  showProgress(member);
  return { ...member.record, daily_points: pointsOfToday(member), account_age: ageOf(member) };
}

/** Returns the age of the account in whole days. */
const ageOf = ({ record }: Member) =>
  Math.floor((Date.now() - Date.parse(record.created_at ?? '')) / DAY);

/**
 * Both dates must be present and valid, since `toISOString` throws on an invalid date. Negative
 * days make the account younger.
 */
function makeOlder({ record }: Member, days: number): void {
  const earlier = (date?: string) => new Date(Date.parse(date ?? '') - days * DAY).toISOString();
  record.created_at = earlier(record.created_at);
  record.player_created_at = earlier(record.player_created_at);
}

/** Starts a new session after half an hour, and counts it. */
function newSession({ record }: Member): void {
  const { session } = record;
  const age = Date.now() - Date.parse(session?.created_at ?? '');
  // The age counts from the start of the session, not from the last request. Without a session it
  // is NaN, which fails both comparisons, so a first session gets the numbers 1 and 1.
  if (age < 30 * MINUTE) return;
  // With session 7 as the second of its day, a new one after 40 minutes gets the numbers 8 and 3,
  // and after 25 hours 8 and 1. A day here is 24 hours since the last start, not a date.
  record.session = {
    guid: crypto.randomUUID(),
    number: (session?.number ?? 0) + 1,
    daily_number: age < DAY ? (session?.daily_number ?? 0) + 1 : 1,
    created_at: new Date().toISOString(),
  };
}

/** Assigns the member to the edition in which they signed in, and to its team. */
function joinEdition(member: Member, slug: string): void {
  // This also runs when the app asks for the attributes. Stopping at an unchanged edition keeps
  // the team that the member has chosen since.
  if (!slug || member.record.program_slug === slug) return;
  const { build } = edition(slug);
  member.record.program_slug = slug;
  member.record.program_id = Number(build.program_raw_id);
  const { slug: ofEdition } = (build.sports_team ?? {}) as SportsTeam;
  // An edition's own team comes first. The default is for members with a gender in a universal
  // edition, and if no team is found, the current one stays.
  const needsTeam = slug.includes('universal') && !!member.record.gender;
  const team = findTeam(ofEdition ?? (needsTeam ? 'nfl-seattle-seahawks' : ''));
  if (team) joinTeam(member, team);
}

function joinTeam({ record }: Member, team: Team): void {
  record.sports_team = team.slug;
  record.sports_team_icon = team.headshot;
  record.sports_league = team.league;
}

/** Reads the gender, which some forms send with a capital letter. */
const gender = (values: Values) => ({ gender: values.text('gender').toLowerCase() });

/**
 * Other names are dropped without an error. A listed name that is missing leaves the old value,
 * but one with null overwrites it.
 */
function take(record: object, fields: Record<string, unknown>, names: readonly string[]): void {
  const allowed = Object.entries(fields).filter(([name]) => names.includes(name));
  Object.assign(record, Object.fromEntries(allowed));
}

const playerOf = ({ record, personal }: Member) => ({
  id: record.player_id,
  first_name: personal.first_name,
  email: personal.email,
});
