import { act, renderHook } from '@testing-library/react-native';
import { replaceServices } from '../../../test/services';
import { Lib } from '../../lib/Lib';
import type { SupportedSurvey } from './Survey';
import { useSurveysOf } from './useSurveyPartners';

const show = jest.fn();
let stack = [{ name: 'tabs' }];
let answer: (partners: SupportedSurvey[]) => void;

beforeEach(() => {
  jest.clearAllMocks();
  const supportedSurveys = () =>
    new Promise<SupportedSurvey[]>((resolve) => {
      answer = resolve;
    });
  replaceServices({
    Survey: { show, supportedSurveys },
    Router: { getNavStack: () => stack },
    Modals: { alert: jest.fn() },
  });
});

test('our own surveys open without waiting for partners', () => {
  const { result } = renderHook(() => useSurveysOf('OstrelMobile'));
  result.current();
  expect(show).toHaveBeenCalledWith('ostrelmobile');
});

test.each([
  ['still opens', true],
  ['opens nothing after the member has left the screen', false],
])('a partner that responds late %s', async (_case, isHere) => {
  const { result } = renderHook(() => useSurveysOf('Pollfish'));
  const opening = result.current();
  if (!isHere) stack = [...stack, { name: 'offer' }];
  await act(async () => answer([{ name: 'Pollfish', value: 'pollfish' }]));
  await opening;
  expect(show).toHaveBeenCalledTimes(isHere ? 1 : 0);
  expect(Lib.Modals.alert).not.toHaveBeenCalled();
});
