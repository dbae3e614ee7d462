import { gameEditions } from '../lib/edition/gameEditions';
import { Lib } from '../lib/Lib';

/** The editions that are made for one kind of game. Each has a club that its members can join. */
export const DifferenceGame = {
  list: () => gameEditions,
  isDifferenceGame: (slug?: string) => gameEditions.some((name) => name === given(slug)),

  /** Returns "seekFind" for "seek-find-perks". */
  format(slug?: string) {
    const [first = '', second = ''] = wordsOf(slug);
    return first + capitalized(second);
  },
  /** Returns "Seek Find" for "seek-find-perks". */
  toText: (slug?: string) => nameOf(slug).replace('Swap3', 'Swap 3'),
  clubName: (slug?: string) => `${nameOf(slug)} Perks Club`,
  /** Returns the word that finds the edition's games among the offers. */
  search: (slug?: string) => wordsOf(slug)[0]?.replace(/\d/g, '') ?? '',

  trackEvent(slug?: string, skipped = false) {
    if (DifferenceGame.isDifferenceGame(slug)) Lib.Event.track(eventOf(slug, skipped));
  },
  hasFiredEvent: (slug?: string, skipped = false) =>
    DifferenceGame.isDifferenceGame(slug)
      ? Lib.CheckPoints.has_fired_event(eventOf(slug, skipped))
      : null,
  hasFiredAnyJoinEvent: () => gameEditions.some((slug) => DifferenceGame.hasFiredEvent(slug)),
  hasFiredAnySkipEvent: () => gameEditions.some((slug) => DifferenceGame.hasFiredEvent(slug, true)),

  target: (slug?: string) => withClub(slug, (club) => Lib.Targeting.target(club)),
  untarget: (slug?: string) => withClub(slug, (club) => Lib.Targeting.untarget(club)),
  targetedBy: (slug?: string) => withClub(slug, (club) => Lib.Targeting.targeted_by(club)),
};

/** Returns null for other editions, which have no club. */
function withClub<Result>(slug: string | undefined, action: (club: string) => Result) {
  return DifferenceGame.isDifferenceGame(slug) ? action(DifferenceGame.clubName(slug)) : null;
}

function given(slug?: string) {
  if (!slug) throw new Error('Missing argument for slug');
  return slug;
}

const wordsOf = (slug?: string) => given(slug).replace('-perks', '').split('-');
const capitalized = (word: string) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();
const nameOf = (slug?: string) => wordsOf(slug).slice(0, 2).map(capitalized).join(' ');
const eventOf = (slug: string | undefined, skipped: boolean) =>
  `join_${wordsOf(slug).join('_')}_perks${skipped ? '_skipped' : ''}`;
