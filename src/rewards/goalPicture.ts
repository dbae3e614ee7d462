import { Assets } from '../account/Assets';
import { Lib } from '../lib/Lib';
import { offersGear } from './offersGear';

/** Address of the chosen prize's picture, or of an example when none is chosen. */
export function goalPicture(): string {
  if (Lib.Prize.isChosen()) return Lib.Prize.image();
  return Assets.img(offersGear() ? 'generic-shirt.png' : 'amazon-gift-card.png');
}
