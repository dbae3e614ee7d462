import { servers } from '../../../test/servers';
import { answered, startServices } from '../../../test/services';
import type { SurveyPartner } from '../../platform/surveyPartner';

const partner = () => ({
  listen: jest.fn<void, Parameters<SurveyPartner['listen']>>(),
  start: jest.fn(),
  hasSurveys: jest.fn(async () => true),
  show: jest.fn(),
});
const mockPollfish = partner();
const mockTapResearch = partner();
jest.mock('../../platform/pollfish', () => ({ pollfish: mockPollfish }));
jest.mock('../../platform/tapResearch', () => ({ tapResearch: mockTapResearch }));

function start() {
  const { Lib, ...services } = startServices();
  const member = { id: 1, player_id: 11, gender: 'female', birth_year: 1990 };
  Lib.Member.current = member;
  jest.spyOn(Lib.Member, 'isSettingUp').mockReturnValue(false);
  const track = jest.spyOn(Lib.Event, 'track').mockReturnValue();
  const load = jest.spyOn(Lib.Member, 'load').mockResolvedValue(null);
  return { Lib, member, track, load, ...services };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test('a partner without surveys, or one that fails, hides no other', async () => {
  const { Lib } = start();
  servers.answer('GET /available_surveys/11', { message: '' });
  mockPollfish.hasSurveys.mockRejectedValueOnce(new Error('No bridge'));
  expect(await Lib.Survey.supportedSurveys()).toEqual([
    { name: 'TapResearch', value: 'tapresearch' },
  ]);
  servers.answer('GET /available_surveys/11', { message: '3 surveys' });
  expect(await Lib.Survey.supportedSurveys()).toHaveLength(3);
});

test('partners are restarted for another member', async () => {
  const { Lib, member } = start();
  await Lib.Survey.supportedSurveys();
  await Lib.Survey.supportedSurveys();
  Lib.Member.current = { ...member, id: 2, player_id: 22 };
  await Lib.Survey.supportedSurveys();
  const players = mockPollfish.start.mock.calls.map(([{ playerId }]) => playerId);
  expect(players).toEqual(['11', '22']);
});

test('a survey is tracked once, even if the partners were started several times', async () => {
  const { Lib, Trigger, track, load } = start();
  const dismissed = jest.fn();
  Trigger.on('Survey.dismissed', 'test', dismissed);
  await Lib.Survey.supportedSurveys();
  await Lib.Survey.supportedSurveys();
  for (const [listener] of mockPollfish.listen.mock.calls) {
    listener('completed');
    listener('dismissed');
    listener('failed');
  }
  await answered();
  const provider = 'pollfish';
  expect(track.mock.calls).toEqual([
    ['survey_completed', { provider }],
    ['survey_complete'],
    ['survey_dismissed', { provider }],
    ['survey_error', { provider, error: 'unknown' }],
  ]);
  expect(dismissed).toHaveBeenCalledTimes(1);
  expect(load).toHaveBeenCalledTimes(1);
});
