import { act, render, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered } from '../../../test/services';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { links } from '../../platform/links';
import { redirects } from '../../platform/redirects';
import { InstallButton } from './InstallButton';

const offer = { id: 7, campaign_type: 'ongoing_usage', app: { itunes_id: '42' } };

test('on an iPhone, a member who returns without the app can start the install again', async () => {
  jest.useFakeTimers();
  jest.spyOn(Lib.Build, 'isIOS').mockReturnValue(true);
  jest.spyOn(Lib.Build, 'isAndroid').mockReturnValue(false);
  jest.spyOn(Lib.Router, 'getNavStack').mockReturnValue([]);
  jest.spyOn(Lib.Orbexa.Offer, 'click_url').mockReturnValue('https://clicks.example/c');
  jest.spyOn(links, 'canOpen').mockResolvedValue(true);
  jest.spyOn(links, 'open').mockResolvedValue();
  const store = { status: 302, url: '', redirect: 'itms-apps://apps.apple.com/app/id42', text: '' };
  jest.spyOn(redirects, 'load').mockResolvedValue(store);
  servers.answer('GET /v2/installed_apps.json', { active: [] });
  const fork = jest.spyOn(Lib.Modals, 'fork').mockReturnValue();

  render(<InstallButton offer={offer} />);
  await press('Try it now!');
  screen.getByText('Installing...');
  await act(async () => Trigger.fire('App.resume'));
  await press('Confirm Install Now');
  const [didNotInstall] = fork.mock.lastCall?.[2] ?? [];
  await act(async () => didNotInstall?.callback?.());
  await act(answered);
  screen.getByText('Try it now!');
});
