import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';
import type { SupportedSurvey } from './Survey';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'survey partners': SupportedSurvey[];
  }
}

export const noSurveysText = 'There are no surveys for you right now. Please try again later.';

/** Loads the providers that have surveys for the member. */
export const useSurveyPartners = (enabled = true) =>
  useServerData(['survey partners'], () => Lib.Survey.supportedSurveys(), {
    enabled,
    refreshOn: ['GameRoom.focused', 'HourlyPrize.mounted', 'Survey.dismissed'],
  });

/**
 * Returns a function that opens the surveys of one provider, for activities in which the member takes a survey.
 * If the member leaves the screen while surveys are being looked for, nothing opens.
 */
export function useSurveysOf(provider?: string | null) {
  const value = provider?.toLowerCase();
  // The screen of our own surveys tells the member if there are none.
  const isOurs = value === 'ostrelmobile';
  const { data } = useSurveyPartners(Boolean(value) && !isOurs);
  const find = (partners: SupportedSurvey[] = []) => partners.find((one) => one.value === value);
  return async () => {
    if (isOurs || find(data)) {
      Lib.Survey.show(value ?? '');
      return;
    }
    const screen = Lib.Router.getNavStack().at(-1);
    handles.toast?.show('Looking for surveys', 2000);
    const partner = find(await Lib.Survey.supportedSurveys());
    if (Lib.Router.getNavStack().at(-1) !== screen) return;
    if (partner) Lib.Survey.show(partner.value);
    else Lib.Modals.alert(noSurveysText);
  };
}
