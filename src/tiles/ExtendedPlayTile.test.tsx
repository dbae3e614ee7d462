import { act, screen } from '@testing-library/react-native';
import { answered, replaceServices } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { Trigger } from '../lib/Trigger';
import { offerwall } from '../platform/offerwall';
import { ExtendedPlayTile } from './ExtendedPlayTile';

const Adjoe = {
  start: jest.fn(async () => true),
  setProfile: jest.fn(),
  sendEvent: jest.fn(),
  canShowOfferwall: jest.fn(async () => true),
  requestRewards: jest.fn(async () => ({ reward: 100 })),
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  replaceServices({ Adjoe });
  jest.replaceProperty(offerwall, 'isIncluded', true);
});

test('the offer wall starts for a signed-in member, and again after a return to the app', async () => {
  Lib.Member.current = { id: 1 };
  await showScreen(<ExtendedPlayTile />);
  await act(answered);
  screen.getByText('Check Out Extended Play Apps');

  Adjoe.canShowOfferwall.mockResolvedValue(false);
  await act(async () => Trigger.fire('App.resume'));
  await act(answered);
  expect(Adjoe.start).toHaveBeenCalledTimes(2);
  screen.getByText('Currently Unavailable');
});

test('the offer wall stays closed for visitors and for members from whom the server hides it', async () => {
  Lib.Member.current = { id: 1, feature_flags: [{ name: 'ad_joe_tile', value: 'hidden' }] };
  await showScreen(<ExtendedPlayTile />);
  expect(screen.queryByText('Extended Play')).toBeNull();
  screen.unmount();

  Lib.Member.current = { anonymous: true };
  await showScreen(<ExtendedPlayTile />);
  await act(answered);
  screen.getByText('Extended Play');
  expect(Adjoe.start).not.toHaveBeenCalled();
});
