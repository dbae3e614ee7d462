import { Colors } from '../../account/Colors';

/** The raised buttons of surveys take the colours that the edition has for flat ones. */
export function surveyButtonColor(theme: string): string {
  if (theme === 'gold') return Colors.getGold();
  if (theme === 'chip') return Colors.lightGray4;
  return Colors.programButtonType(false, true, theme === 'tertiary');
}
