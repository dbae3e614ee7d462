import { act, screen } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { answered } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { Rules } from './LegalPage';

test.each([
  ['the rules', '<div style="padding: 100px 100px 40px 80px">Enter\nonce</div>', 200, true],
  ['a failure', '<h1>Bad gateway</h1>', 502, false],
  ['an error', { error: 'Later' }, 200, false],
])('when the server sends %s', async (_what, page, status, isShown) => {
  jest.useFakeTimers();
  Lib.Program.current = { slug: 'my-team' };
  servers.answer('GET /my-team/rules', page, status);
  await showScreen(<Rules />);
  await act(answered);
  const shown = screen.UNSAFE_queryByType('WebPage' as never)?.props as
    | { html: string }
    | undefined;
  if (isShown) expect(shown?.html).toMatch(/padding: 20px 10px 40px 10px">Enteronce</);
  else screen.getByText('This page did not load.');
});
