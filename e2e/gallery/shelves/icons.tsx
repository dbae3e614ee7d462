/*
 * Shows the SVG icons by name, then themes, a shadow, several fills and icons from fonts. The grid
 * follows `iconNames`, so an icon added to that list appears without a change here.
 */
import { View } from 'react-native';
import { Theme } from '../../../src/account/Theme';
import { Icon } from '../../../src/ui/Icon';
import { SVG } from '../../../src/ui/icons/SVG';
import { iconNames } from '../../../src/ui/icons/SVGList';
import { Text } from '../../../src/ui/Text';
import type { Shelf } from '../Shelf';

/**
 * Without `as const`, 'row' and 'wrap' would widen to string, which the style types refuse.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 15 } as const;
const themes = ['primary', 'secondary', 'tertiary', 'goal', 'purchase', 'gold', 'none'] as const;
/**
 * Each spec names the set before the bar and the icon after it.
 */
const specs = [
  'pika|search',
  'pika|usergrou',
  'pika|boxing',
  'ion|md-cart',
  'fontawesome|wpforms',
] as const;

/**
 * Each icon is drawn at 100 and at 25, but only the large one has the test id, so a search for
 * "Icon" finds one match per name. A width of 33% puts three in a line.
 */
export const icons: Shelf = {
  'icon set': () => (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', rowGap: 20 }}>
      {iconNames.map((name) => (
        <View key={name} style={{ width: '33%', alignItems: 'center' }}>
          <View style={{ flexDirection: 'row', alignItems: 'flex-end' }}>
            <SVG name={name} size={100} height={200} width={200} testID="Icon" />
            <SVG name={name} size={25} height={200} width={200} />
          </View>
          <Text style={{ color: Theme.text('sub'), fontSize: 11 }}>{name}</Text>
        </View>
      ))}
    </View>
  ),
  themes: () => (
    <View style={row}>
      {themes.map((theme) => (
        <SVG key={theme} name="star" theme={theme} size={35} />
      ))}
    </View>
  ),
  shadow: () => <SVG name="star" size={100} shadow shadowElevation={7} />,
  'several colours': () => (
    <View style={row}>
      <SVG name="fistbump" fills={['#e1a33b', '#fff', '#fff']} size={100} />
      <SVG name="wave" fills={['#e1a33b', 'red', 'green', 'blue', 'purple', 'brown']} size={80} />
    </View>
  ),
  'icon fonts': () => (
    <View style={row}>
      {specs.map((spec) => (
        <Icon key={spec} spec={spec} size={30} color={Theme.text()} />
      ))}
    </View>
  ),
};
