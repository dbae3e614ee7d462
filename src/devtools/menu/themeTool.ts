import { Theme } from '../../account/Theme';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { remountOnly } from '../../onboarding/setup/finishStep';
import { openTool } from '../openTool';
import type { MenuItem } from './MenuSection';

export const themeItem: MenuItem = {
  title: 'Theme',
  onPress: () =>
    Lib.Modals.fork('Theme', 'Set App Theme', [
      { title: 'Program Default', callback: () => changeTheme('program_default') },
      { title: 'White', callback: () => changeTheme('white') },
    ]),
};

/** Applies a theme until the app restarts, and reloads all screens. */
function changeTheme(name: string) {
  handles.devTheme = name;
  Theme.set();
  if (Lib.Router.ready()) Lib.Router.reset();
  else remountOnly(Lib.RouteSelector.next());
}

/** During the setup, this tool has a route of its own. */
export function openRecruitment() {
  if (Lib.Router.ready()) openTool('recruit_dev_tools');
  else handles.rootNavigation?.navigate('RecruitDevTools');
}
