import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/useServerData';
import type { SupportedSurvey } from './Survey';

declare module '../../lib/useServerData' {
  interface ServerData {
    'survey partners': SupportedSurvey[];
  }
}

export const noSurveysText = 'There are no surveys for you right now. Please try again later.';

/** The partners that have surveys for the member. */
export const useSurveyPartners = (enabled = true) =>
  useServerData(['survey partners'], () => Lib.Survey.supportedSurveys(), {
    enabled,
    renewOn: ['GameRoom.focused', 'HourlyPrize.mounted', 'Survey.dismissed'],
  });

/** For an activity that is done in the surveys of a partner: opens them. */
export function useSurveysOf(provider?: string | null) {
  const { data } = useSurveyPartners(Boolean(provider));
  const find = (partners: SupportedSurvey[] = []) =>
    partners.find(({ value }) => value === provider?.toLowerCase());
  return async () => {
    const partner = find(data) ?? find(await Lib.Survey.supportedSurveys());
    if (partner) Lib.Survey.show(partner.value);
    else Lib.Modals.alert(noSurveysText);
  };
}
