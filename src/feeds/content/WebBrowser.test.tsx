import { render, screen } from '@testing-library/react-native';
import { Lib } from '../../lib/Lib';
import { WebBrowser } from './WebBrowser';

const url = 'https://news.example/1';

test.each([
  ['the points', { title: 'A page', points: '10' }, [[10, 'Read More: A page']]],
  ['the points, without a title', { points: 10 }, [[10, `Read More: ${url}`]]],
  ['nothing without points', { points: 0 }, []],
  ['nothing with noReward', { points: 10, noReward: true }, []],
])('pays %s when it is closed', (_what, params, paid) => {
  const create = jest.spyOn(Lib.Reward, 'create').mockReset();
  const page = render(<WebBrowser url={url} {...params} />);
  page.rerender(<WebBrowser url={url} {...params} />);
  expect(create).not.toHaveBeenCalled();
  page.unmount();
  expect(create.mock.calls.map(([points, options]) => [points, options?.notes])).toEqual(paid);
  expect(Lib.RandomReward.currentValue('webview')).toBe(0);
});

test.each(['javascript:alert(1)', 'data:text/html,x', 'file:///etc/hosts', undefined])(
  'opens no page for %s',
  (address) => {
    render(<WebBrowser url={address} />);
    expect(screen.toJSON()).not.toBeNull();
    expect(screen.UNSAFE_queryByType('WebPage' as never)).toBeNull();
  },
);
