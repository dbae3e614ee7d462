import { act, screen } from '@testing-library/react-native';
import { servers } from '../../test/servers';
import { answered } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { serverData } from '../lib/server/useServerData';
import { NewsTile } from './NewsTile';

const silence = () => {
  globalThis.fetch = () => new Promise(() => {});
};

test.each([
  ['as long as no response comes', silence, true],
  ['without any news', () => servers.answer('GET /content.json', []), false],
  ['after an error', () => servers.answer('GET /content.json', { error: 'Later' }, 500), false],
])('the tile shows %s: %s', async (_case, prepare, isShown) => {
  jest.useFakeTimers();
  serverData.clear();
  Lib.Program.current = { slug: 'harbor-city-hockey' };
  Lib.Member.set({ id: 1, redemption_count: 1 });
  prepare();
  await showScreen(<NewsTile />);
  await act(answered);
  expect(screen.queryByText('News & Updates') !== null).toBe(isShown);
});
