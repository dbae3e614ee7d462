import { act, render } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { replaceServices } from '../../../test/services';
import { Lib } from '../../lib/Lib';
import { SweepstakesDetail } from './SweepstakesDetail';

const entry = 'POST /api/v3/redemptions';
const trip = { id: 9, title: 'Trip', prize_type: 'Sweepstakes' as const, points: 25_000 };
const goto = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  replaceServices({
    Router: { goto, forget: jest.fn(), ready: () => false },
    Event: { track: jest.fn() },
    Modals: {
      alert: jest.fn(),
      confirm: (_text: string, _title: string, onOk: () => void) => onOk(),
    },
  });
  goto.mockReset();
  servers.answer('GET /api/v3/member/pii.json', { email: 'a@b' });
});

const havePoints = (points: number) =>
  Lib.Member.set({ id: 1, player_id: 11, points, features: [] });

test('a member with too few points can choose the drawing', async () => {
  havePoints(24_999);
  render(<SweepstakesDetail sweepstakes={trip} />);
  await press('Choose Reward');
  expect(goto).toHaveBeenCalledWith('prize', { prize: trip });
  expect(Lib.Prize.chosen()).toMatchObject({ id: 9, name: 'Trip', prize_type: 'Sweepstakes' });
  await act(() => jest.advanceTimersByTimeAsync(2000));
});

test('a member with enough points enters the drawing, also after a refusal', async () => {
  havePoints(25_000);
  Lib.Redemption.start({ id: 7, name: 'Books', points: 100 });
  render(<SweepstakesDetail sweepstakes={trip} />);
  servers.answer(entry, { error: 'Too late' });
  await press('Enter to Win Now');
  expect(goto).not.toHaveBeenCalled();
  servers.answer(entry, { id: 1 });
  await press('Enter to Win Now');
  expect(goto).toHaveBeenCalledWith('redemption/confirmSweepstakes');
  const redemption = { gift_card_id: 9, points: 25_000, prize_type: 'Sweepstakes' };
  expect(servers.received(entry).map(({ params }) => params)).toMatchObject([
    { redemption },
    { redemption },
  ]);
  await act(() => jest.advanceTimersByTimeAsync(2000));
});
