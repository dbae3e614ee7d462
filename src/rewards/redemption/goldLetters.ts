import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';

/** The edition's gold for texts. On white it has to be darker to be read. */
export const goldLetters = (isOnWhite = !Theme.isDefault()) =>
  isOnWhite ? Colors.transformByLuminence(Colors.getGold(), -0.42) : Colors.getGold();
