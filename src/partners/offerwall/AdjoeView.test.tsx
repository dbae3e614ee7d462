import { act, render } from '@testing-library/react-native';
import { answered, replaceServices } from '../../../test/services';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { offerwall } from '../../platform/offerwall';
import { AdjoeView } from './AdjoeView';

let stack: string[];

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  Lib.Program.current = { slug: 'gleam-play' };
  Lib.Member.current = { id: 1, player_id: 11 };
  stack = ['tabs', 'more', 'ad_joe'];
  replaceServices({
    Event: { track: jest.fn() },
    Modals: { alert: jest.fn() },
    Router: {
      getCurrentRoute: () => stack.at(-1),
      back: () => stack.pop(),
      forget: jest.fn(),
      getNavStack: () => [],
    },
  });
  Trigger.fire('App.resume');
});

test('closing the offerwall leads back to the previous screen', async () => {
  const start = jest.spyOn(offerwall, 'start');
  jest.spyOn(offerwall, 'canShow').mockResolvedValue(true);
  render(<AdjoeView />);
  await act(answered);
  expect(start).toHaveBeenCalledWith('', '11');
  expect(stack).toEqual(['tabs', 'more', 'ad_joe']);
  await act(async () => Trigger.fire('App.resume'));
  await act(async () => Trigger.fire('App.resume'));
  expect(stack).toEqual(['tabs', 'more']);
});

test.each(['canShow', 'show'] as const)(
  'an offerwall whose "%s" fails leads back',
  async (call) => {
    jest.spyOn(offerwall, 'canShow').mockResolvedValue(true);
    jest.spyOn(offerwall, call).mockRejectedValue(new Error('No SDK'));
    render(<AdjoeView />);
    await act(answered);
    expect(Lib.Modals.alert).toHaveBeenCalled();
    expect(stack).toEqual(['tabs', 'more']);
  },
);
