import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';

/** The colour of golden letters. On white they have to be darker. */
export const goldText = (isOnWhite = !Theme.isDefault()) =>
  isOnWhite ? Colors.transformByLuminence(Colors.getGold(), -0.3) : Colors.getGold();
