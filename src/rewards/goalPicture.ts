import { Assets } from '../account/Assets';
import { Lib } from '../lib/Lib';

/** The prize that the member saves for, or one of those to choose from. */
export function goalPicture(): string {
  if (Lib.Prize.isChosen()) return Lib.Prize.image();
  return Assets.img(Lib.Feature.isAvailable('gear') ? 'generic-shirt.png' : 'amazon-gift-card.png');
}
