import { Lib } from '../lib/Lib';
import { Button } from '../ui/Button';
import { onPage } from '../ui/onPage';
import { CardTile } from '../ui/tiles/CardTile';

/** The tile after the last of the first steps, which leads to everything else. */
export const PlayOn = () => (
  <CardTile
    title="Play On"
    subtitle={'You did it! Nice work!\nNow check out the rest of the app.'}
    style={{ alignSelf: 'center', paddingTop: 10 }}
    testID="PlayOn"
  >
    <Button
      text="Let's Go!"
      buttonType="blue"
      style={{ width: 250 }}
      onPress={() => Lib.Router.hardReset('onboarding')}
    />
  </CardTile>
);

export const PlayOnScreen = onPage(PlayOn);
