/*
 * Keeps the teams and players that each member follows, and derives lists of players from them. A
 * member with a team in the record starts out following it. Adding and removing change that one
 * list, and both routes for players read it through playersFor(), so a change shows in the next
 * answer. A subscription takes its details from the catalogue when it is created, while the lists
 * look the players up each time.
 */
import { findPlayer, findTeam, type Player, rosterOf, teams } from '../catalog/teams';
import { nextId } from '../nextId';
import { refuse } from '../request';
import type { Routes } from '../routes';
import { type Member, perMember } from '../world';

type Subscription = ReturnType<typeof subscription>;

const followed = perMember((member) => {
  const team = member.record.sports_team;
  return { subscriptions: team ? [subscription(member, 'team', team)] : ([] as Subscription[]) };
});

export function register(routes: Routes): void {
  routes.get('/subscriptions', ({ member }) => followed(member).subscriptions);

  routes.post('/subscriptions.json', ({ member, params }) => {
    const wanted = params.record('subscription');
    const type = wanted.text('key_type');
    const key = wanted.text('key');
    const { subscriptions } = followed(member);
    // Following the same thing again returns the existing entry, so the list has no duplicates of
    // a type and key.
    const known = subscriptions.find((entry) => entry.key === key && entry.key_type === type);
    if (known) return known;
    const created = subscription(member, type, key);
    subscriptions.push(created);
    return created;
  });

  routes.delete('/subscriptions/:id', ({ member, path }) => {
    const { subscriptions } = followed(member);
    // The id in the path is text, so the stored number is compared as text.
    const index = subscriptions.findIndex((entry) => String(entry.id) === path.id);
    if (index < 0) refuse(404, 'no such subscription');
    subscriptions.splice(index, 1);
  });

  // This route and the next differ only in their default limit. The followed players come first,
  // so a low limit cuts off the others before them.
  routes.get('/subscriptions/feed_players', ({ member, params }) =>
    playersFor(member).slice(0, params.number('limit', 15)),
  );
  routes.get('/subscriptions/favorite_players', ({ member, params }) =>
    playersFor(member).slice(0, params.number('limit', 10)),
  );
}

/** The players that the member follows, then the others of the member's team. */
function playersFor(member: Member) {
  // Keys that name no player, such as those of teams, turn into empty lists, which flatMap()
  // drops.
  const favorites = followed(member).subscriptions.flatMap(({ key }) => findPlayer(key) ?? []);
  // Members without a known team get the players of the first team in the catalogue.
  const team = findTeam(member.record.sports_team ?? '') ?? teams[0];
  const others = team ? rosterOf(team) : [];
  return [
    ...favorites,
    ...others.filter(({ slug }) => favorites.every((one) => one.slug !== slug)),
  ].map(profileOf);
}

/** The fields of a player in the main API. Some have other names than in the sports service. */
function profileOf(player: Player) {
  const team = findTeam(player.sports_team_slug);
  return {
    slug: player.slug,
    sports_team_slug: player.sports_team_slug,
    name: player.full_name,
    number: player.jersey_number,
    position: player.position_display,
    headshot: player.headshot,
    actionshot: player.action_shot,
    team_name: team?.team_name,
    colors: team?.colors,
  };
}

function subscription(member: Member, key_type: string, key: string) {
  const now = new Date().toISOString();
  const player = key_type === 'player' ? findPlayer(key) : undefined;
  // For a player, this is the player's team; otherwise the key itself is taken as a team's slug.
  // If no team is found, the entry is still created, without the team's details.
  const { fullname, colors, headshot, program_id } =
    findTeam(player?.sports_team_slug ?? key) ?? {};
  return {
    id: nextId(),
    player_id: member.record.player_id,
    key_type,
    key,
    created_at: now,
    updated_at: now,
    active: true,
    program_id,
    ...(player ? profileOf(player) : { fullname, colors, headshot }),
  };
}
