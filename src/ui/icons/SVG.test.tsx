/*
 * Checks the icon set as SVG text and the `SVG` component as a rendered tree. The first test calls
 * each drawing function directly and inspects its text for names, ids and colours. The others
 * render icons and read the properties of the resulting paths, masks and views.
 */
import { render } from '@testing-library/react-native';
import { Platform, View } from 'react-native';
import { Mask, Path, parse } from 'react-native-svg';
import { Debug } from '../../lib/Debug';
import { SVG } from './SVG';
import { type IconName, iconNames, SVGList } from './SVGList';

/**
 * An icon that is added, removed or renamed must be changed here too, since the first test
 * compares the complete sets.
 */
const names = `arrow_guide arrow_next avatar baseball basketball calendar chat check_circle
  check_circle_outline clapping close d20 diamond dollar_circle emoji_smiley fistbump flame
  flame_outline football football2 gender_female gender_female_head gender_female_shirt gender_male
  gender_male_head gender_male_shirt gift gift_outline hamburger_menu handshake helmet_outline help
  hockey_sticks hourglass_outline id_card linear_gradient mail mail_outline map_pin map_pin_outline
  mega_phone_outline nav_dice nav_home nav_lightning nav_profile nav_rewards news odometer pause pin
  play raffle_ticket replay ring score star star_cluster star_double star_outline swords
  swords_outline soccerball sun_burst think triple_star typing_bubble underline warning wave zigzag`;

/** The default colours of an icon besides its main colour. */
const furtherColors: Record<string, string[]> = {
  arrow_guide: ['#F1AF04'],
  check_circle_outline: ['#fff'],
  clapping: ['#B0BEC5', '#FFB300', '#FFCA28'],
  dollar_circle: ['#fff'],
  fistbump: ['#333333', '#fff'],
  flame: ['#fff'],
  gift_outline: ['#fff'],
  helmet_outline: ['#fff'],
  mail_outline: ['#fff'],
  map_pin_outline: ['#fff'],
  mega_phone_outline: ['#fff'],
  star_outline: ['#fff'],
  swords_outline: ['#fff'],
  triple_star: ['#9e7229'],
};

// Only the main colour is passed, so any other colour found must be a default of the drawing
// itself and be listed in `furtherColors`.
test('has all icons that screens use, each a valid drawing in its colours', () => {
  expect([...iconNames].sort()).toEqual(names.split(/\s+/).sort());
  for (const name of iconNames) {
    const xml = SVGList[name]({ fills: ['#e1a33b'], height: 160, width: 100 });
    // Returns the distinct values of the pattern's first group, so a colour or an id that is used
    // several times counts once.
    const found = (pattern: RegExp) => [...new Set([...xml.matchAll(pattern)].map(([, it]) => it))];

    expect(parse(xml)).toMatchObject({ tag: 'svg', props: { fill: 'none' } });
    // A missing argument or a failed calculation would end up as such a word in the template
    // strings.
    expect(xml).not.toMatch(/undefined|NaN/);
    // Each id that is referred to must be defined, and each defined id must be used. The name is
    // part of both objects only so that a failure tells which icon it is.
    expect({ name, ids: found(/url\(#(.*?)\)/g).sort() }).toEqual({
      name,
      ids: found(/ id="(.*?)"/g).sort(),
    });
    // Only values that start with "#" are compared, so "none", the "black" and "white" of masks
    // and references to gradients don't count.
    expect({ name, colors: found(/ (?:fill|stroke|stop-color)="(#.*?)"/g).sort() }).toEqual({
      name,
      colors: ['#e1a33b', ...(furtherColors[name] ?? [])].sort(),
    });
  }
});

test('colours an icon by a theme, by one colour or by a list of colours', () => {
  const { rerender, UNSAFE_root: screen } = render(<SVG name="star_outline" theme="goal" />);
  const colors = () =>
    screen.findAllByType(Path).flatMap(({ props }) => [props.fill, props.stroke].filter(Boolean));

  // `banded` draws in this order: the black shape of the mask, the shape with a fill and a stroke
  // of the same colour, and then the outline.
  expect(colors()).toEqual(['black', '#b16a49', '#b16a49', '#fff']);
  // `fills` wins over the theme, which is still set. A single colour leaves the outline at its
  // default.
  rerender(<SVG name="star_outline" theme="goal" fills="#123456" />);
  expect(colors()).toEqual(['black', '#123456', '#123456', '#fff']);
  rerender(<SVG name="star_outline" fills={['#123456', '#abcdef']} />);
  expect(colors()).toEqual(['black', '#123456', '#123456', '#abcdef']);
});

test('draws the shadow copy in black, a little lower than the icon', () => {
  const { UNSAFE_root: screen } = render(<SVG name="star" size={30} shadow shadowElevation={7} />);
  expect(screen.findAllByType(Path).map(({ props }) => props.fill)).toEqual(['#e1a33b', '#000000']);
  const styles = screen.findAllByType(View).map(({ props }) => props.style);
  // The copy is moved up by the icon's height and down by the elevation: 7 - 30 = -23.
  expect(styles).toContainEqual({ marginTop: -23, opacity: 0.5 });
});

// Names are case-sensitive, so "Star" isn't "star". The empty view that is rendered instead has no
// test id.
test('renders nothing for an unknown name, and logs it', () => {
  const log = jest.spyOn(Debug, 'log').mockImplementation();
  const { queryByTestId } = render(<SVG name={'Star' as IconName} style={{ margin: 9 }} />);
  expect(queryByTestId('SVG')).toBeNull();
  expect(log).toHaveBeenCalledWith('svg:icon', 'getXmlByName:error', expect.any(String));
});

test('gives the parts of two icons on one web page different ids', () => {
  // `Picture` adds its prefix to the ids only on the web.
  jest.replaceProperty(Platform, 'OS', 'web');
  const { UNSAFE_root: page } = render(
    <>
      <SVG name="flame" />
      <SVG name="gift_outline" />
    </>,
  );
  const ids = page.findAllByType(Mask).map(({ props }) => props.id);
  expect(new Set(ids).size).toBe(2);
  const masks = page.findAllByType(Path).flatMap(({ props }) => props.mask ?? []);
  // The references must get the same prefix as the ids. Otherwise, the paths would point to masks
  // that don't exist.
  expect(masks).toEqual(ids.map((id) => `url(#${id})`));
});
