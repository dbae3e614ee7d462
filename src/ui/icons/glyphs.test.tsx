/*
 * Checks that the icon components have a glyph for each name in `used`. A component draws a
 * substitute for a name it doesn't know, so a missing glyph causes no error. The test therefore
 * draws a name that surely doesn't exist and looks for used names that give the same character.
 */
import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { FontAwesome } from './FontAwesome';
import type { GlyphProps } from './glyphs';
import { Ion } from './Ion';
import { RERiri } from './RERiri';

/** The names that screens and servers use. Some are from older versions of the fonts. */
const used = {
  Ion: `android-close android-time close-circled cube eye-disabled help-buoy ios-arrow-back
    ios-arrow-up ios-book ios-card ios-chatbubbles ios-checkmark ios-checkmark-circle
    ios-checkmark-outline ios-close-circle ios-download ios-flask ios-lock ios-thumbs-up md-add
    md-arrow-back md-arrow-forward md-arrow-up md-cart md-checkmark md-checkmark-circle md-close
    md-close-circle md-menu md-play md-refresh md-settings md-star md-thumbs-down md-thumbs-up
    md-time trophy`,
  FontAwesome: `bell-o calendar check check-square clock-o credit-card gift hand-rock-o lightbulb-o
    lock newspaper-o question search square-o star star-o times trophy wpforms`,
  RERiri: `adduser boxing checkcli clock creditcar delete descend emptyhea flag flash heart heartboo
    heartmob help home info mail medal search smartpho star usergrou`,
};

test.each([
  ['Ion', Ion],
  ['FontAwesome', FontAwesome],
  ['RERiri', RERiri],
] as const)('%s draws every glyph in use', (set, Glyph) => {
  // Each set accepts only its own names, so the type is widened to pass any string.
  const Any = Glyph as ComponentType<GlyphProps<string>>;
  const character = (name: string) => {
    const { getByTestId } = render(<Any name={name} size={20} color="#fff" testID={name} />);
    // The icons are `aria-hidden`, and the query would skip them without this option.
    return getByTestId(name, { includeHiddenElements: true }).children[0];
  };
  const unknown = character('no such glyph');
  expect(unknown).toHaveLength(1);
  // Comparing a list with an empty one makes a failure show the missing names.
  expect(used[set].split(/\s+/).filter((name) => character(name) === unknown)).toEqual([]);
});
