import { Theme } from '../../account/Theme';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { drawAnew } from '../../onboarding/setup/finishStep';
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

/** Until the app starts again. All screens are drawn anew in it. */
function changeTheme(name: string) {
  handles.devTheme = name;
  Theme.set();
  if (Lib.Router.ready()) Lib.Router.reset();
  else drawAnew(Lib.RouteSelector.next());
}

/** During the setup it has a screen of its own. */
export function openRecruitment() {
  if (Lib.Router.ready()) openTool('recruit_dev_tools');
  else handles.rootNavigation?.navigate('RecruitDevTools');
}
