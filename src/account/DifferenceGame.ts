import { Lib } from '../lib/Lib';

const slugs: readonly string[] = [
  'tilestack',
  'swap3-perks',
  'seek-find-perks',
  'fizz-pop-perks',
  'dauber-perks',
  'cardtable-perks',
];

/** The editions around a kind of game. Each has a club of its own that its members may join. */
export const DifferenceGame = {
  list: () => slugs,
  isDifferenceGame: (slug?: string) => slugs.includes(given(slug)),

  /** "seekFind" */
  format(slug?: string) {
    const [first = '', second = ''] = wordsOf(slug);
    return first + capitalized(second);
  },
  /** "Seek Find" */
  toText: (slug?: string) => nameOf(slug).replace('Swap3', 'Swap 3'),
  clubName: (slug?: string) => `${nameOf(slug)} Perks Club`,
  /** Finds the edition's games among the offers. */
  search: (slug?: string) => wordsOf(slug)[0]?.replace(/\d/g, '') ?? '',

  trackEvent(slug?: string, skipped = false) {
    if (DifferenceGame.isDifferenceGame(slug)) Lib.Event.track(eventOf(slug, skipped));
  },
  hasFiredEvent: (slug?: string, skipped = false) =>
    DifferenceGame.isDifferenceGame(slug)
      ? Lib.CheckPoints.has_fired_event(eventOf(slug, skipped))
      : null,
  hasFiredAnyJoinEvent: () => slugs.some((slug) => DifferenceGame.hasFiredEvent(slug)),
  hasFiredAnySkipEvent: () => slugs.some((slug) => DifferenceGame.hasFiredEvent(slug, true)),

  target: (slug?: string) =>
    DifferenceGame.isDifferenceGame(slug)
      ? Lib.Targeting.target(DifferenceGame.clubName(slug))
      : null,
  untarget: (slug?: string) =>
    DifferenceGame.isDifferenceGame(slug)
      ? Lib.Targeting.untarget(DifferenceGame.clubName(slug))
      : null,
  targetedBy: (slug?: string) =>
    DifferenceGame.isDifferenceGame(slug)
      ? Lib.Targeting.targeted_by(DifferenceGame.clubName(slug))
      : null,
  targetedByAny: () => slugs.some((slug) => DifferenceGame.targetedBy(slug)),
};

function given(slug?: string) {
  if (!slug) throw new Error('Missing argument for slug');
  return slug;
}

const wordsOf = (slug?: string) => given(slug).replace('-perks', '').split('-');
const capitalized = (word: string) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();
const nameOf = (slug?: string) => wordsOf(slug).slice(0, 2).map(capitalized).join(' ');
const eventOf = (slug: string | undefined, skipped: boolean) =>
  `join_${wordsOf(slug).join('_')}_perks${skipped ? '_skipped' : ''}`;
