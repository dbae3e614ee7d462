import { useState } from 'react';
import { gameEditions } from '../../lib/edition/gameEditions';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { withTimeout } from '../../lib/time/withTimeout';
import { AppAvailability } from '../../platform/appAvailability';
import { trackRedirects } from '../store/trackRedirects';

const timeout = 20_000;

export const retirement =
  'Gridiron General will be removed from the Google Play Store on August 15th, 2021.';

/** Whether this edition is being retired. */
export const isRetired = () =>
  [
    'gridiron-universal',
    ...gameEditions,
    ...(Lib.Build.get('RETIRED_TEAM_EDITIONS') ?? []),
  ].includes(Lib.Program.current.slug ?? '');

/** The edition that replaces a retired one, and the link to its store page. */
export function useSiblingApp() {
  // Shown until the check is done, because few members have the app, and the tiles below would move down.
  const [isInstalled, setInstalled] = useState(Lib.Build.isIOS);
  const [isOpening, setOpening] = useState(false);
  const app = Lib.Build.get('SIBLING_PACKAGE_NAME') ?? '';
  const link = Lib.Build.get('SIBLING_INSTALL_LINK');

  const check = async () => {
    const found = await hasApp(app);
    setInstalled(found);
    return found;
  };
  const install = async () => {
    if (isOpening || !link) return;
    setOpening(true);
    Lib.Event.track('transition_link_pressed');
    if (await check()) {
      const text = 'Perfect. It looks like you already have this app installed on your device.';
      Lib.Modals.alert(text, 'Already Installed');
    } else {
      const track = await withTimeout(trackRedirects(link, app), timeout);
      if (track?.isStore) await Lib.LinkingHelper.open(track.url);
    }
    setOpening(false);
  };
  useTrigger('App.resume', check, { startNow: true });

  return { canInstall: !isInstalled && Boolean(link), isOpening, install };
}

/** iPhones don't tell which apps are installed, so nothing is offered there. */
const hasApp = (app: string) =>
  new Promise<boolean>((resolve) => {
    if (Lib.Build.isIOS()) resolve(true);
    else
      AppAvailability.checkInstalled(
        app,
        () => resolve(true),
        () => resolve(false),
      );
  });
