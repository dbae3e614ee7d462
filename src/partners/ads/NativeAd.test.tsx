import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { replaceServices } from '../../../test/services';
import { Lib } from '../../lib/Lib';
import { NativeAd } from './NativeAd';

// Stands in for the ad network's view. The test calls its events.
jest.mock('../../platform/nativeAds', () => ({
  NativeAdView: 'NativeAdView',
  NativeAdMedia: 'Media',
}));

const grant = jest.fn();
const view = () => screen.UNSAFE_getByType('NativeAdView' as never).props;
const load = (title: string) => act(() => view().onLoad({ title, callToAction: 'Go' }, title));

beforeEach(() => {
  grant.mockClear();
  Lib.Build.init();
  Lib.Program.current = { slug: 'gleam-play' };
  replaceServices({ Reward: { grant }, Event: { track: jest.fn() } });
});

test('each ad after the first one pays', () => {
  render(<NativeAd />);
  load('First');
  expect(grant).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Load Next Ad'));
  load('Second');
  screen.getByText('Second');
  expect(grant).toHaveBeenCalledTimes(1);
});

test('a failed request can be repeated', () => {
  render(<NativeAd noReward noLoadMore />);
  act(() => view().onFail('no fill'));
  screen.getByText('No Ads Right now :(');
  fireEvent.press(screen.getByText('Load Next Ad'));
  load('Next');
  screen.getByText('Next');
  expect(grant).not.toHaveBeenCalled();
});
