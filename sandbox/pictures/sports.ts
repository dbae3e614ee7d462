/*
 * Draws teams, players, avatars, news photos and race tracks. Slugs of teams and players are
 * looked up in the catalog for colours, league and number, and each missing piece has a fallback,
 * so an unknown slug still gives a whole picture. Faces and the crowd are chosen by hashes and
 * stay the same between calls. person() and stadium() return fragments without a frame, and their
 * callers add the picture around them.
 */
import type { IconName } from '../../src/ui/icons/SVGList';
import { findPlayer, findTeam, type Team } from '../catalog/teams';
import {
  background,
  box,
  circle,
  dark,
  group,
  hashOf,
  icon,
  light,
  line,
  type Pair,
  pairFor,
  pairIn,
  pick,
  picture,
  shape,
  text,
} from './canvas';

/**
 * Keys are in capitals because ballOf() converts the league before it looks here.
 */
const balls: Record<string, IconName> = {
  NFL: 'football',
  MLB: 'baseball',
  NBA: 'basketball',
  NHL: 'hockey_sticks',
  MLS: 'soccerball',
};

/**
 * "nhl" and "NHL" both give the hockey sticks. A missing or unknown league gives the football.
 */
export const ballOf = (league = ''): IconName => balls[league.toUpperCase()] ?? 'football';

/**
 * The team's own colours win. Without a team, the name picks a pair.
 */
const colorsOf = (team: Team | undefined, name: string) => pairIn(team?.colors ?? '', name);

/** A shield in the colours of the team, with a transparent background. */
export function teamBadge(slug: string): string {
  const team = findTeam(slug);
  const [color, trim] = colorsOf(team, slug);
  // Without a team, the slug's first two letters are used: "nfl-no-such-team" shows "NF". Longer
  // abbreviations get a smaller font below, to stay inside the shield.
  const letters = team?.abbr ?? slug.slice(0, 2).toUpperCase();
  const shield = 'M256 40 L436 96 Q446 350 256 476 Q66 350 76 96 Z';
  // The same shield is drawn twice. The upper one is scaled by 0.9 and moved by 25.6, half of the
  // 51.2 that it loses, so it stays centred and leaves a border in the trim colour.
  return picture(
    512,
    512,
    shape(shield, trim),
    group('translate(25.6 25.6) scale(0.9)', shape(shield, color)),
    icon(ballOf(team?.league), 256, 350, 96, light(trim, 0.3), color),
    text(letters, 256, 258, letters.length > 2 ? 130 : 160, { color: '#ffffff' }),
  );
}

const SKINS: [string, ...string[]] = ['#f2c9a1', '#d9a066', '#a8703e', '#7a4a26', '#f6d7bb'];
const HAIR: [string, ...string[]] = ['#2b1b12', '#5a3a1e', '#111111', '#a8682a', '#d9b36c'];

/** A portrait. Each name gets a different face. */
function person(name: string, shirt: string): string {
  const skin = pick(SKINS, name);
  // The added word gives hair a hash of its own. Both lists have five items, so the bare name
  // would tie each skin to one hair colour. With three cuts there are at most 75 faces, and names
  // can share one.
  const hair = pick(HAIR, `${name} hair`);
  const fringe = pick(
    [
      'M166 200 Q160 96 256 92 Q352 96 346 200 Q320 140 256 142 Q192 140 166 200 Z',
      'M164 214 Q150 86 262 84 Q366 92 348 214 Q344 150 300 148 Q210 160 164 214 Z',
      'M170 180 Q180 104 256 102 Q332 104 342 180 Q300 136 256 136 Q212 136 170 180 Z',
    ],
    `${name} cut`,
  );
  // The order matters: the neck lies over the shirt, the face over the neck, and the hair over the
  // forehead.
  return [
    shape('M70 512 Q76 372 200 352 L312 352 Q436 372 442 512 Z', shirt),
    box(214, 290, 84, 90, dark(skin, 0.12), { radius: 36 }),
    shape(
      'M168 196 Q168 112 256 112 Q344 112 344 196 L340 250 Q326 330 256 332 Q186 330 172 250 Z',
      skin,
    ),
    shape(fringe, hair),
    circle(222, 222, 9, '#2b2b2b'),
    circle(290, 222, 9, '#2b2b2b'),
    line('M228 280 Q256 300 284 280', '#8a3b2e', 7),
  ].join('');
}

export function avatar(name: string): string {
  const pair = pairFor(name);
  return picture(512, 512, background(512, 512, pair), person(name, light(pair[0], 0.75)));
}

export function playerHead(slug: string): string {
  // The path goes from the slug to the player, then to the team and its colours. If a step finds
  // nothing, the slug picks the colours, and a player without a number gets an empty text.
  const player = findPlayer(slug);
  const [color, trim] = colorsOf(findTeam(player?.sports_team_slug ?? ''), slug);
  return picture(
    512,
    512,
    background(512, 512, [light(color, 0.35), light(trim, 0.5)]),
    person(slug, color),
    text(player?.jersey_number ?? '', 256, 480, 84, { color: light(trim, 0.4) }),
  );
}

/** A player in full swing under the lights. */
export function playerAction(slug: string): string {
  const player = findPlayer(slug);
  const team = findTeam(player?.sports_team_slug ?? '');
  const [color, trim] = colorsOf(team, slug);
  // The stadium fills the frame and must come first. The skin is picked by the bare slug, as in
  // person(), so a player has the same skin here as in the portrait.
  return picture(
    1000,
    600,
    stadium([color, trim], team?.league === 'NHL' ? '#dbe9f4' : '#2f7d46'),
    group(
      'translate(560 120) scale(0.95)',
      line('M150 190 L90 330 L30 420 M150 190 L240 320 L330 300', light(color, 0.8), 52),
      line('M170 40 L150 190', color, 92),
      line('M150 60 L40 130 L-30 60 M190 60 L290 90', color, 36),
      circle(190, -30, 42, pick(SKINS, slug)),
      icon(ballOf(team?.league), -60, 30, 84, light(trim, 0.3), color),
    ),
  );
}

/** Stands full of people, two rows of lights and the field. */
function stadium([color, trim]: Pair, field: string): string {
  const lamps = [140, 320, 680, 860].map(
    (x) =>
      shape(`M${x} 60 L${x - 150} 420 L${x + 150} 420 Z`, '#ffffff', 'opacity="0.07"') +
      box(x - 44, 40, 88, 26, '#fff6d8', { radius: 8 }),
  );
  // Five rows of 30 people, with every second row shifted by half a seat. Index 31 is the second
  // seat of the second row: x is 34 + 17 = 51 and y is 254.
  const crowd = Array.from({ length: 150 }, (_, index) => {
    const x = (index % 30) * 34 + (Math.floor(index / 30) % 2) * 17;
    // The hash uses only the seat, so the crowd has the same arrangement in each stadium, and only
    // the colours differ.
    const tint = [color, trim, '#ffffff', light(color, 0.5)][hashOf(`seat ${index}`) % 4];
    return circle(x, 220 + Math.floor(index / 30) * 34, 12, tint ?? color, 0.55);
  });
  // The field is painted after the lamps and starts at 400, so it covers the ends of their beams
  // at 420. The last row of people ends at 368, above it.
  return [
    background(1000, 600, [dark(color, 0.65), dark(color, 0.2)]),
    ...crowd,
    ...lamps,
    shape('M0 400 L1000 400 L1000 600 L0 600 Z', field),
    line('M0 440 L1000 440 M180 600 L300 400 M820 600 L700 400', '#ffffff', 5, 'opacity="0.5"'),
  ].join('');
}

/** The picture of a news article. It fits all sports. */
export function newsPhoto(name: string): string {
  // The name only picks the colours here, without a look at the catalog.
  const pair = pairFor(name);
  return picture(
    1000,
    600,
    stadium(pair, dark(pair[0], 0.35)),
    icon('star', 500, 300, 220, '#ffffff', dark(pair[0])),
  );
}

/**
 * The road and its dashed middle line use the same path with different widths. Change both
 * together, or the line leaves the middle of the road.
 */
export const raceTrack = (name: string) => {
  const pair = pairFor(name);
  return picture(
    1000,
    600,
    background(1000, 600, [dark(pair[0], 0.3), pair[1]]),
    line('M-20 520 Q300 120 620 300 T1040 160', '#3a3f4b', 190),
    line('M-20 520 Q300 120 620 300 T1040 160', '#ffffff', 6, 'stroke-dasharray="44 34"'),
  );
};
