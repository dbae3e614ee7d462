import { Colors } from '../../account/Colors';

/** In surveys, raised buttons have the colours that the edition uses for flat ones. */
export function surveyButtonColor(theme: string): string {
  if (theme === 'gold') return Colors.getGold();
  if (theme === 'chip') return Colors.lightGray4;
  return Colors.programButtonType(false, true, theme === 'tertiary');
}
