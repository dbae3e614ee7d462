import { Colors } from '../../account/Colors';
import { Debug } from '../../lib/Debug';
import { Lib } from '../../lib/Lib';
import { Throttle } from '../../lib/Throttle';
import { Trigger } from '../../lib/Trigger';
import { withTimeout } from '../../lib/time/withTimeout';
import { pollfish } from '../../platform/pollfish';
import {
  noSurveys,
  type SurveyNews,
  type SurveyPartner,
  type SurveyTaker,
} from '../../platform/surveyPartner';
import { tapResearch } from '../../platform/tapResearch';
import { playerId } from '../playerId';
import { SurveysService } from './SurveysService';

declare module '../../lib/Trigger' {
  interface Events {
    /** The member closed a survey. */
    'Survey.dismissed': undefined;
  }
}

/** A provider that has surveys for the member. */
export interface SupportedSurvey {
  /** The name shown to members. */
  name: string;
  /** The key of the provider. */
  value: string;
}

interface Provider {
  name: string;
  partner: SurveyPartner;
  /** The data about the member that the partner needs. Undefined while the partner must not be offered. */
  taker(): SurveyTaker | undefined;
}

const providers: Record<string, Provider> = {
  ostrelmobile: {
    name: 'Gleam Answers',
    partner: {
      ...noSurveys,
      hasSurveys: SurveysService.hasSurveys,
      show: () => Lib.Router.goto('om_surveys/home'),
    },
    taker: () => ({ playerId: playerId() }),
  },
  pollfish: {
    name: 'Pollfish',
    partner: pollfish,
    taker() {
      const { Build, Member, Mentorix } = Lib;
      if (Member.isSettingUp() || !Mentorix.getFeatureFlagValue('enable_pollfish'))
        return undefined;
      return {
        playerId: playerId(),
        year: String(Member.birth_year() ?? ''),
        gender: Member.current.gender ?? '',
        isTest: Build.isDebug(),
      };
    },
  },
  tapresearch: {
    name: 'TapResearch',
    partner: tapResearch,
    taker: () => ({
      playerId: playerId(),
      colors: { bar: Colors.navbar(), text: Colors.offWhite4 },
    }),
  },
};

/** A partner that doesn't respond within this time is left out. */
const timeout = 10_000;

/** The player for whom each partner was started. */
const started = new Map<Provider, string>();

/** Paid surveys: our own and those of partners. */
export const Survey = {
  /**
   * Returns the providers that have surveys for the member. Undefined if none has any but one of them failed.
   */
  async supportedSurveys(): Promise<SupportedSurvey[] | undefined> {
    const entries = Object.entries(providers);
    const answers = await Promise.all(entries.map(([, provider]) => hasSurveys(provider)));
    const supported = entries
      .filter((_, index) => answers[index])
      .map(([value, { name }]) => ({ name, value }));
    return supported.length || !answers.includes(undefined) ? supported : undefined;
  },

  /** Opens the surveys of a provider. */
  show: (value: string) => providers[value]?.partner.show(),

  /**
   * Tracks the course of a survey. A survey with an id counts for drawings only once, even if it is taken
   * again.
   */
  report(
    provider: string,
    news: SurveyNews,
    { id, reason }: { id?: number; reason?: string } = {},
  ) {
    if (news === 'failed') {
      Lib.Event.track('survey_error', { provider, error: reason || 'unknown' });
      return;
    }
    Lib.Event.track(`survey_${news}`, { provider });
    if (news === 'completed') countForDrawings(id);
    if (news === 'dismissed') {
      Trigger.fire('Survey.dismissed');
      Lib.Member.load();
    }
  },
};

async function hasSurveys(provider: Provider) {
  const { name, partner, taker } = provider;
  const member = taker();
  if (!member) return false;
  try {
    if (started.get(provider) !== member.playerId) partner.start(member);
    started.set(provider, member.playerId);
    return await withTimeout(partner.hasSurveys(), timeout);
  } catch (error) {
    Debug.warn('surveys', `${name} does not respond`, error);
    return undefined;
  }
}

function countForDrawings(id?: number) {
  const count = () => Lib.Event.track('survey_complete');
  if (id === undefined) count();
  else Throttle.once(`survey/${playerId()}/${id}`, count);
}

for (const [value, { partner }] of Object.entries(providers)) {
  partner.listen((news, reason) => Survey.report(value, news, { reason }));
}
